export { SearchBarcodeDeepLink as default } from '@/shell/links/deepLinks';
