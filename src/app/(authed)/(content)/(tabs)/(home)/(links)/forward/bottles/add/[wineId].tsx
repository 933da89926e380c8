export { AddBottlesDeepLink as default } from '@/features/shell/links/deepLinks';
