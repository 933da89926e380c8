export { CollectionDeepLink as default } from '@/shell/links/deepLinks';
