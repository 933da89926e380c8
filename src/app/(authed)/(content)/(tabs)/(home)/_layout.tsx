export { HomeTabLayout as default } from '@/shell/layouts/tabs/HomeTabLayout';

export const unstable_settings = { anchor: 'home' };
