import { createContext, useContext, type ReactNode } from 'react';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useFriendActions } from '@/widgets/members/connections/useFriendActions';

import { useInAppMessaging } from './useInAppMessaging';

type InAppMessages = ReturnType<typeof useInAppMessaging> &
  Pick<ReturnType<typeof useFriendActions>, 'handleFriend'> & {
    /** One request of the inbox is being answered: the others wait. */
    isFriendActionLoading: boolean;
  };

const InAppMessagesContext = createContext<InAppMessages | undefined>(undefined);

/** Holds the member's inbox, for the bell as for the screen. No screen's dialog reaches up here, so it has its own. */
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
