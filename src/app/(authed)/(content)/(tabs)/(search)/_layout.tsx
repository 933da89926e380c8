export { SearchTabLayout as default } from '@/shell/layouts/tabs/SearchTabLayout';

export const unstable_settings = { anchor: 'search' };
