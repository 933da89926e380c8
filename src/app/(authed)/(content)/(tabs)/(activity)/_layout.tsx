export { ActivityTabLayout as default } from '@/shell/layouts/tabs/ActivityTabLayout';

export const unstable_settings = { anchor: 'activityLanding' };
