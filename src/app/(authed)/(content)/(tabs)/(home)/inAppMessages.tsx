export { InAppMessages as default } from '@/features/inbox/InAppMessages';
