export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export type PushNotifications = {
  /** False on emulators, which get no notifications, and in browsers without them. */
  isAvailable: boolean;
  /** The member's decision so far; "undetermined" if the system reports none. */
  getPermission: () => Promise<NotificationPermission>;
  /** Prompts the member if the system still allows it. Otherwise, only its settings can change the permission. */
  requestPermission: () => Promise<NotificationPermission>;
  getDeviceToken: () => Promise<string | undefined>;
};
