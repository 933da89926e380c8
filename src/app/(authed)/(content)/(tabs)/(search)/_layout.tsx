export { SearchTabLayout as default } from '@/features/shell/layouts/SearchTabLayout';

export const unstable_settings = { anchor: 'search' };
