export { AddWineImageCamera as default } from '@/features/camera/photos/AddWineImageCamera';
