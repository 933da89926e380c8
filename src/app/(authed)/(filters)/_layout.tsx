export { FiltersLayout as default } from '@/features/shell/layouts/FiltersLayout';

export const unstable_settings = { anchor: 'filters' };
