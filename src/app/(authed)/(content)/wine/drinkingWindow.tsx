export { DrinkingWindow as default } from '@/features/winePages/windows/DrinkingWindow';
