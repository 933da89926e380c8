export { YourActivity as default } from '@/features/winePages/ownBottles/YourActivity';
