export { HomeDeepLink as default } from '@/shell/links/deepLinks';
