export { ActionQueueScreen as default } from '@/features/actionQueue/queue/ActionQueueScreen';
