export { SearchDeepLink as default } from '@/features/shell/links/deepLinks';
