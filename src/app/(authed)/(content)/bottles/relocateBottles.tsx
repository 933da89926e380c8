export { RelocateBottlesScreen as default } from '@/features/bottles/relocate/RelocateBottlesScreen';
