export { EditYourDrinkingWindowSheet as default } from '@/features/winePages/windows/EditYourDrinkingWindowSheet';
