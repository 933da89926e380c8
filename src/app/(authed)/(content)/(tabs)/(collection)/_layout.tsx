export { CollectionTabLayout as default } from '@/shell/layouts/CollectionTabLayout';

export const unstable_settings = { anchor: 'landing' };
