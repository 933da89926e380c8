export { ProfileImageCamera as default } from '@/features/camera/profile/ProfileImageCamera';
