export { MyActivities as default } from '@/features/social/contributions/MyActivities';
