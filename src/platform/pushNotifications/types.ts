export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

export type PushNotifications = {
  /** False on emulators, which get no notifications. */
  isAvailable: boolean;
  /** What the member has decided so far. A system that doesn't say counts as undecided. */
  getPermission: () => Promise<NotificationPermission>;
  /** Shows the system's question, if it still may: after the last refusal only the system's settings help. */
  requestPermission: () => Promise<NotificationPermission>;
  /** The address of this device for the senders of notifications. */
  getDeviceToken: () => Promise<string | undefined>;
};
