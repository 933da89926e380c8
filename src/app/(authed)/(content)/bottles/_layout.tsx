export { BottlesLayout as default } from '@/shell/layouts/BottlesLayout';
