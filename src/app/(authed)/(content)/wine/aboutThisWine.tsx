export { AboutThisWine as default } from '@/features/winePages/facts/AboutThisWine';
