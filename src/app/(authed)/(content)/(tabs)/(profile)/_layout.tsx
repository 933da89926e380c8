export { ProfileTabLayout as default } from '@/shell/layouts/ProfileTabLayout';

export const unstable_settings = { anchor: 'profile' };
