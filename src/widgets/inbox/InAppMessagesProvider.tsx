import { createContext, useContext, type ReactNode } from 'react';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useFriendActions } from '@/widgets/members/connections/useFriendActions';

import { useInAppMessaging } from './useInAppMessaging';

type InAppMessages = ReturnType<typeof useInAppMessaging> &
  Pick<ReturnType<typeof useFriendActions>, 'handleFriend'> & {
    /** Disables the buttons of all friend requests while one is being accepted. */
    isFriendActionLoading: boolean;
  };

const InAppMessagesContext = createContext<InAppMessages | undefined>(undefined);

/** The inbox, for the bell and the inbox screen. Mounted above the screens' dialogs, so it has its own. */
export const InAppMessagesProvider = withConfirmationModal(function InAppMessagesProvider({
  children,
}: {
  children: ReactNode;
}) {
  const messaging = useInAppMessaging();
  const { handleFriend, isLoading: isFriendActionLoading } = useFriendActions();
  return (
    <InAppMessagesContext value={{ ...messaging, handleFriend, isFriendActionLoading }}>
      {children}
    </InAppMessagesContext>
  );
});

export function useInAppMessagesContext() {
  const context = useContext(InAppMessagesContext);
  if (!context) throw new Error('useInAppMessagesContext must be used within InAppMessagesProvider');
  return context;
}
