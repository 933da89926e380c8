export { SelectedBottlesScreen as default } from '@/features/actionQueue/editors/SelectedBottlesScreen';
