export { AcceptDeliveryActionSearchScreen as default } from '@/features/actionQueue/search/AcceptDeliveryActionSearchScreen';
