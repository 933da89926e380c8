import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

import { openAddress } from '@/platform/openAddress';
import { marketing } from '@/platform/reports/marketing';
import { isOpenableLink } from '@/utils/links';

import { createMessagingClient, type CallMessaging } from './createMessagingClient';
import { useRegisterDevice } from './useRegisterDevice';

type Messaging = {
  /** The messaging service has known the member since this provider was drawn. */
  ready: boolean;
  callMessaging: CallMessaging;
};

const IterableContext = createContext<Messaging | undefined>(undefined);

const OWN_LINK = /^quorvel:\/\//i;

/** Whoever writes the messages chooses the links. */
function openLink(link: string) {
  if (isOpenableLink(link) || OWN_LINK.test(link)) openAddress(link).catch(() => undefined);
}

/** Connects the signed-in member to the messaging service, and this device to the member. */
export function IterableProvider({ children }: { children: ReactNode }) {
  const [ready, setReady] = useState(false);
  const [callMessaging] = useState(() => createMessagingClient(() => setReady(true)));
  useRegisterDevice(ready);

  useEffect(() => marketing.initialise(openLink), []);

  return <IterableContext value={{ ready, callMessaging }}>{children}</IterableContext>;
}

export function useIterableContext() {
  const context = useContext(IterableContext);
  if (!context) throw new Error('useIterableContext must be used within IterableProvider');
  return context;
}
