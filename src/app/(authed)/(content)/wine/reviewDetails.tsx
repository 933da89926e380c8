export { Reviews as default } from '@/features/winePages/reviews/Reviews';
