export { CellarFilters as default } from '@/features/collection/filters/CellarFilters';
