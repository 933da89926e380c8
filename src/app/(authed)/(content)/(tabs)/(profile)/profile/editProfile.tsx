export { EditProfile as default } from '@/features/members/edit/EditProfile';
