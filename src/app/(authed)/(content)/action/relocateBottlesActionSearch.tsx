export { RelocateBottlesActionSearchScreen as default } from '@/features/actionQueue/search/RelocateBottlesActionSearchScreen';
