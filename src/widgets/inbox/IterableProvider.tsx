import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

import { openExternalUrl } from '@/platform/openExternalUrl';
import { marketing } from '@/platform/reports/marketing';
import { isOpenableLink } from '@/utils/links';

import { createMessagingClient, type CallMessaging } from './createMessagingClient';
import { useRegisterDevice } from './useRegisterDevice';

type Messaging = {
  /** Whether a token of the messaging service has been fetched since this provider mounted. */
  ready: boolean;
  callMessaging: CallMessaging;
};

const IterableContext = createContext<Messaging | undefined>(undefined);

const OWN_LINK = /^quorvel:\/\//i;

/** The links come with the messages and are untrusted: only known schemes open. */
function openLink(link: string) {
  if (isOpenableLink(link) || OWN_LINK.test(link)) openExternalUrl(link).catch(() => undefined);
}

/** Provides authenticated calls to the messaging service, and registers the device for push notifications. */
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
