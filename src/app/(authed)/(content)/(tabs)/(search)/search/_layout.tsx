export { SearchLayout as default } from '@/shell/layouts/SearchLayout';

export const unstable_settings = { anchor: 'index' };
