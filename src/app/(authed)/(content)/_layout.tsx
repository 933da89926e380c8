export { ContentLayout as default } from '@/shell/layouts/ContentLayout';

export const unstable_settings = { anchor: '(tabs)' };
