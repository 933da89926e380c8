export { HomeTabLayout as default } from '@/shell/layouts/HomeTabLayout';

export const unstable_settings = { anchor: 'home' };
