export { SearchLabelDeepLink as default } from '@/features/shell/links/deepLinks';
