export { Compare as default } from '@/features/winePages/facts/Compare';
