export { AddWineImageCameraScreen as default } from '@/features/camera/photos/AddWineImageCameraScreen';
