export { Activities as default } from '@/features/social/contributions/Activities';
