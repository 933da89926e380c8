export { EditBottlesScreen as default } from '@/features/bottles/edit/EditBottlesScreen';
