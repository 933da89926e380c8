export { SearchLabelDeepLink as default } from '@/shell/links/deepLinks';
