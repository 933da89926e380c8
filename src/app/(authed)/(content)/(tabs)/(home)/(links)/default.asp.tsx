export { HomeDeepLink as default } from '@/features/shell/links/deepLinks';
