export { EditConsumeQueueBottlesSheet as default } from '@/features/actionQueue/editors/consume/EditConsumeQueueBottlesSheet';
