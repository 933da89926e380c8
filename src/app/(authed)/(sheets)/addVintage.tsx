export { AddVintage as default } from '@/features/search/vintages/AddVintage';
