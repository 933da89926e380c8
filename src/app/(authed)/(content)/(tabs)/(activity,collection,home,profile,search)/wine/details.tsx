export { WineDetails as default } from '@/features/winePages/tabbed/WineDetails';
