export { EditQueueItemsScreen as default } from '@/features/actionQueue/editors/add/EditQueueItemsScreen';
