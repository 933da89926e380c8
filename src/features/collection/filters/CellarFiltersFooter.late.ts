export { CellarFiltersFooter } from './CellarFiltersFooter';
