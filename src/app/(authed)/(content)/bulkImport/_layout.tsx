export { BulkImportLayout as default } from '@/shell/layouts/BulkImportLayout';
