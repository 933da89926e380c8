export { NotThereYetScreen as default } from '@/features/shell/NotThereYetScreen';
