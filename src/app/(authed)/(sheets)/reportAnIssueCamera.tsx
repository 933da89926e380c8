export { ReportAnIssueCameraScreen as default } from '@/features/camera/photos/ReportAnIssueCameraScreen';
