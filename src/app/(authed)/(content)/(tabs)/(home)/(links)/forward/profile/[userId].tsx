export { UserProfileDeepLink as default } from '@/features/shell/links/deepLinks';
