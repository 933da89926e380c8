export { BottlesLayout as default } from '@/features/bottles/BottlesLayout';
