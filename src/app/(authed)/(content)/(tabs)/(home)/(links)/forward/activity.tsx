export { ActivityDeepLink as default } from '@/features/shell/links/deepLinks';
