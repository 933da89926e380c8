export { ConsumeBottlesActionSearchScreen as default } from '@/features/actionQueue/search/ConsumeBottlesActionSearchScreen';
