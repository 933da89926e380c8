export { BottleDetailsScreen as default } from '@/features/bottles/details/BottleDetailsScreen';
