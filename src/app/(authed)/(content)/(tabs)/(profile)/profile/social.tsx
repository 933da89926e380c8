export { MySocial as default } from '@/features/members/connections/MySocial';
