export { ProfileLayout as default } from '@/features/shell/layouts/ProfileLayout';

export const unstable_settings = { anchor: 'my' };
