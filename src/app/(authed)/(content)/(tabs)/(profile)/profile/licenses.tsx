export { LicenseScreen as default } from '@/features/settings/notices/LicenseScreen';
