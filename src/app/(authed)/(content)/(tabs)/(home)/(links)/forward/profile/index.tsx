export { MyProfileDeepLink as default } from '@/shell/links/deepLinks';
