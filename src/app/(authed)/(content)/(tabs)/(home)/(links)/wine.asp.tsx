export { WineDeepLink as default } from '@/features/shell/links/deepLinks';
