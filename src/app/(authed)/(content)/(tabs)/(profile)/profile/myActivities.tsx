export { MyActivities as default } from '@/features/members/written/MyActivities';
