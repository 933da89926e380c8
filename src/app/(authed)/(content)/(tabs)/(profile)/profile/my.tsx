export { MyProfileScreen as default } from '@/features/profile/MyProfileScreen';
