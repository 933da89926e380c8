export { WineDeepLink as default } from '@/shell/links/deepLinks';
