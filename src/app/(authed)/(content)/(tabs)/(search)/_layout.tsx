export { SearchTabLayout as default } from '@/shell/layouts/SearchTabLayout';

export const unstable_settings = { anchor: 'search' };
