export { ProfileTabLayout as default } from '@/shell/layouts/tabs/ProfileTabLayout';

export const unstable_settings = { anchor: 'profile' };
