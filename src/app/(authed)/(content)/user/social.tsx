export { UserSocial as default } from '@/features/members/connections/UserSocial';
