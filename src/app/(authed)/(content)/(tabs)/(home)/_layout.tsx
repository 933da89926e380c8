export { HomeTabLayout as default } from '@/features/shell/layouts/HomeTabLayout';

export const unstable_settings = { anchor: 'home' };
