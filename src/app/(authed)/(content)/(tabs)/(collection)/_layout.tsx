export { CollectionTabLayout as default } from '@/features/shell/layouts/CollectionTabLayout';

export const unstable_settings = { anchor: 'landing' };
