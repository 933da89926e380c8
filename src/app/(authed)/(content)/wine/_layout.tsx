export { WineLayout as default } from '@/shell/layouts/WineLayout';
