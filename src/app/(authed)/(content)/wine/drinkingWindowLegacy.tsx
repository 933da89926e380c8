export { DrinkingWindowLegacy as default } from '@/features/winePages/windows/DrinkingWindowLegacy';
