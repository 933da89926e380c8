export { UserLayout as default } from '@/shell/layouts/UserLayout';
