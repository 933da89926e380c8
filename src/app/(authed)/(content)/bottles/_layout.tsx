export { BottlesLayout as default } from '@/shell/layouts/BottlesLayout';

export const unstable_settings = { anchor: 'index' };
