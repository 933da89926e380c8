export { ActivityDeepLink as default } from '@/shell/links/deepLinks';
