import { createContext, useContext, type ReactNode } from 'react';

import { useNotifications } from './useNotifications';

type NotificationContextValue = ReturnType<typeof useNotifications>;

const NotificationContext = createContext<NotificationContextValue | undefined>(undefined);

/** Keeps the device token in sync with the permission for push notifications, for the whole app. */
export function NotificationProvider({ children }: { children: ReactNode }) {
  return <NotificationContext value={useNotifications()}>{children}</NotificationContext>;
}

export function useNotificationContext() {
  const context = useContext(NotificationContext);
  if (!context) throw new Error('useNotificationContext must be used within a NotificationProvider');
  return context;
}
