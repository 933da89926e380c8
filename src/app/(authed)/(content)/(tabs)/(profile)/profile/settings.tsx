export { SettingsScreen as default } from '@/features/settings/menu/SettingsScreen';
