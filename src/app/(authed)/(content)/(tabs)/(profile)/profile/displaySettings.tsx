export { DisplaySettingsScreen as default } from '@/features/settings/display/DisplaySettingsScreen';
