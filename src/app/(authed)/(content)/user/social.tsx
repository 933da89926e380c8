export { UserSocial as default } from '@/features/social/centre/UserSocial';
