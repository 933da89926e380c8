export { TabsLayout as default } from '@/shell/layouts/TabsLayout';

export const unstable_settings = { anchor: '(home)' };
