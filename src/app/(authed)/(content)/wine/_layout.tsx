export { WineLayout as default } from '@/features/shell/layouts/WineLayout';
