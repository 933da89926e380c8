export { UserCollectionScreen as default } from '@/features/members/collection/UserCollectionScreen';
