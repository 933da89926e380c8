export { FeedbackScreen as default } from '@/features/assistant/chat/FeedbackScreen';
