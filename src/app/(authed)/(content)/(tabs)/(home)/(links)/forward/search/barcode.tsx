export { SearchBarcodeDeepLink as default } from '@/features/shell/links/deepLinks';
