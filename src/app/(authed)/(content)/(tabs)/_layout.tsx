export { TabsLayout as default } from '@/shell/layouts/tabs/TabsLayout';

export const unstable_settings = { anchor: '(home)' };
