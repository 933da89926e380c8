export { CollectionTabLayout as default } from '@/shell/layouts/tabs/CollectionTabLayout';

export const unstable_settings = { anchor: 'landing' };
