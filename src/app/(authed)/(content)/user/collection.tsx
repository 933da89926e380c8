export { UserCollectionScreen as default } from '@/features/profile/collection/UserCollectionScreen';
