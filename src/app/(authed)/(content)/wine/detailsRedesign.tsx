export { WineDetailsRedesign as default } from '@/features/winePages/details/WineDetailsRedesign';
