export { ActionSearchCamera as default } from '@/features/camera/search/ActionSearchCamera';
