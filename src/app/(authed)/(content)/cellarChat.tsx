export { ChatScreen as default } from '@/features/assistant/chat/ChatScreen';
