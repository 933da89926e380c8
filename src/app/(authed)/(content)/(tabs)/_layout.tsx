export { TabsLayout as default } from '@/features/shell/layouts/TabsLayout';

export const unstable_settings = { anchor: '(home)' };
