export { Activities as default } from '@/features/members/written/Activities';
