export { Valuation as default } from '@/features/winePages/values/Valuation';
