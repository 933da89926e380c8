export { MyValuation as default } from '@/features/winePages/values/MyValuation';
