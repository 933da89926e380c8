export { UserProfileDeepLink as default } from '@/shell/links/deepLinks';
