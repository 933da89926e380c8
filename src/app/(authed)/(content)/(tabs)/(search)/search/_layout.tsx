export { SearchLayout as default } from '@/shell/layouts/tabs/SearchLayout';

export const unstable_settings = { anchor: 'index' };
