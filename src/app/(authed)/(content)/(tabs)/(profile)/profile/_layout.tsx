export { ProfileLayout as default } from '@/shell/layouts/ProfileLayout';

export const unstable_settings = { anchor: 'my' };
