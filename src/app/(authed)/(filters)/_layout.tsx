export { FiltersLayout as default } from '@/shell/layouts/sheets/FiltersLayout';

export const unstable_settings = { anchor: 'filters' };
