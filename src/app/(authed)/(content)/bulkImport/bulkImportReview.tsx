export { BulkImportReviewScreen as default } from '@/features/bulkImports/review/BulkImportReviewScreen';
