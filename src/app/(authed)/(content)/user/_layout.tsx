export { UserLayout as default } from '@/features/shell/layouts/UserLayout';
