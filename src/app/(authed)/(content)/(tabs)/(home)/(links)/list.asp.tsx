export { SearchDeepLink as default } from '@/shell/links/deepLinks';
