export { MySocial as default } from '@/features/social/centre/MySocial';
