export { MyProfileDeepLink as default } from '@/features/shell/links/deepLinks';
