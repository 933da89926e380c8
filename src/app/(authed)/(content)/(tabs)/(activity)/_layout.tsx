export { ActivityTabLayout as default } from '@/features/shell/layouts/ActivityTabLayout';

export const unstable_settings = { anchor: 'activityLanding' };
