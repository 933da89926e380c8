export { CollectionDeepLink as default } from '@/features/shell/links/deepLinks';
