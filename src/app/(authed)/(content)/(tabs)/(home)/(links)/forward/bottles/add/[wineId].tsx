export { AddBottlesDeepLink as default } from '@/shell/links/deepLinks';
