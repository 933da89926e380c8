export { NotThereYetScreen as default } from '@/shell/NotThereYetScreen';
