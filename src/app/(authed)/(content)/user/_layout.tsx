export { UserLayout as default } from '@/shell/layouts/UserLayout';

export const unstable_settings = { anchor: 'profile' };
