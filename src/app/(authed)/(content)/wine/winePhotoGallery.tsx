export { WinePhotoGalleryScreen as default } from '@/features/winePages/photos/WinePhotoGalleryScreen';
