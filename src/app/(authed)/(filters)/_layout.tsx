export { FiltersLayout as default } from '@/shell/layouts/FiltersLayout';

export const unstable_settings = { anchor: 'filters' };
