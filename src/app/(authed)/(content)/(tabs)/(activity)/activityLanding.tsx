export { Activity as default } from '@/features/social/feeds/Activity';
