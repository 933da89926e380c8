export { EditProfileImage as default } from '@/features/members/photo/EditProfileImage';
