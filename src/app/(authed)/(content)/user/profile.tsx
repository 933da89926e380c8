export { UserProfileScreen as default } from '@/features/members/profile/UserProfileScreen';
