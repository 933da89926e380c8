export { ConsumeBottlesDeepLink as default } from '@/shell/links/deepLinks';
