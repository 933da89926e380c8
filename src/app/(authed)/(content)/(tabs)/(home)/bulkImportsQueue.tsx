export { BulkImportsQueueScreen as default } from '@/features/bulkImports/queue/BulkImportsQueueScreen';
