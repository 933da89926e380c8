export { MyChartsScreen as default } from '@/features/collection/charts/MyChartsScreen';
