export { CompareVintage as default } from '@/features/winePages/facts/CompareVintage';
