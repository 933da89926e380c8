export { BulkImportLayout as default } from '@/features/bulkImports/BulkImportLayout';
