export { ConsumeBottlesDeepLink as default } from '@/features/shell/links/deepLinks';
