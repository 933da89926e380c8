export { ProfileLayout as default } from '@/shell/layouts/tabs/ProfileLayout';

export const unstable_settings = { anchor: 'my' };
