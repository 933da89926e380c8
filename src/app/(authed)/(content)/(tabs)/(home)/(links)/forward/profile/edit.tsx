export { EditMyProfileDeepLink as default } from '@/features/shell/links/deepLinks';
