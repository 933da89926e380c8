export { ActivityTabLayout as default } from '@/shell/layouts/ActivityTabLayout';

export const unstable_settings = { anchor: 'activityLanding' };
