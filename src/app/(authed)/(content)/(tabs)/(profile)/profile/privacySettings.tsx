export { PrivacySettingsScreen as default } from '@/features/settings/privacy/PrivacySettingsScreen';
