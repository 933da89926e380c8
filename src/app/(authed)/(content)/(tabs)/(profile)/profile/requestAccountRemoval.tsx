export { RequestAccountRemovalScreen as default } from '@/features/settings/removal/RequestAccountRemovalScreen';
