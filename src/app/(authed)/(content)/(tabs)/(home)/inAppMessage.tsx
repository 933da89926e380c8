export { InAppMessage as default } from '@/features/inbox/message/InAppMessage';
