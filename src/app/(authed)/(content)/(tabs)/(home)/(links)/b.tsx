export { ViewBottlesDeepLink as default } from '@/features/shell/links/deepLinks';
