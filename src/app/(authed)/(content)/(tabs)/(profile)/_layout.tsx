export { ProfileTabLayout as default } from '@/features/shell/layouts/ProfileTabLayout';

export const unstable_settings = { anchor: 'profile' };
