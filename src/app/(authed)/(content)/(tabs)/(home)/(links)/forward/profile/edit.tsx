export { EditMyProfileDeepLink as default } from '@/shell/links/deepLinks';
