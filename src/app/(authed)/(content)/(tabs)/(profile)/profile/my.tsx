export { MyProfileScreen as default } from '@/features/members/profile/MyProfileScreen';
