export { WineLayout as default } from '@/shell/layouts/WineLayout';

export const unstable_settings = { anchor: 'detailsRedesign' };
