import { createContext, useContext, type ReactNode } from 'react';

import { useNotifications } from './useNotifications';

type NotificationContextValue = ReturnType<typeof useNotifications>;

const NotificationContext = createContext<NotificationContextValue | undefined>(undefined);

/** Keeps the permission for push notifications and the device's token in step, for the whole app. */
export function NotificationProvider({ children }: { children: ReactNode }) {
  return <NotificationContext value={useNotifications()}>{children}</NotificationContext>;
}

export function useNotificationContext() {
  const context = useContext(NotificationContext);
  if (!context) throw new Error('useNotificationContext must be used within a NotificationProvider');
  return context;
}
