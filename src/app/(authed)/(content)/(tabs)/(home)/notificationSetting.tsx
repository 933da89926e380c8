export { NotificationSettingScreen as default } from '@/features/settings/notifications/NotificationSettingScreen';
