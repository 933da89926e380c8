export { YourBottles as default } from '@/features/winePages/ownBottles/YourBottles';
