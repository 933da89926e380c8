export { EditProfileImage as default } from '@/features/profile/image/EditProfileImage';
