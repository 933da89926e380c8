export { ContentLayout as default } from '@/features/shell/layouts/ContentLayout';

export const unstable_settings = { anchor: '(tabs)' };
