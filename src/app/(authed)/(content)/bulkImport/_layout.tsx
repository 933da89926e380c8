export { BulkImportLayout as default } from '@/shell/layouts/BulkImportLayout';

export const unstable_settings = { anchor: 'bulkImportReview' };
