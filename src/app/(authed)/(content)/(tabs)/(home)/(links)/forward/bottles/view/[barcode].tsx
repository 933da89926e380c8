export { ViewBottlesDeepLink as default } from '@/shell/links/deepLinks';
