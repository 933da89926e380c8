export { EditBulkImportScreen as default } from '@/features/bulkImports/edit/EditBulkImportScreen';
