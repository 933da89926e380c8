export { SearchLayout as default } from '@/features/shell/layouts/SearchLayout';

export const unstable_settings = { anchor: 'index' };
