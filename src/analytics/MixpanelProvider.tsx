import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';

import { configuration } from '@/platform/configuration';
import { createAnalyticsClient } from '@/platform/reports/analyticsClient';
import type { AnalyticsClient } from '@/platform/reports/analyticsClient/types';
import { crashReporter } from '@/platform/reports/crashReporter';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';
import { whenIdle } from '@/utils/whenIdle';

import type { AnalyticsMeta } from './AnalyticsMeta';
import { toWireProperties } from './toWireProperties';

type MixpanelContextValue = {
  /** Empty until the client has been created, and if that fails. */
  mixpanel: Partial<AnalyticsClient>;
  track: (event: string, properties?: AnalyticsMeta) => void;
};

const MixpanelContext = createContext<MixpanelContextValue | undefined>(undefined);

const isReady = (client: Partial<AnalyticsClient>): client is AnalyticsClient => 'track' in client;

function createClient() {
  try {
    return createAnalyticsClient(configuration.mixpanel.projectToken);
  } catch (error) {
    console.warn('Analytics stay off', describeError(error));
    return {};
  }
}

/** Queues events until there is a client to send them. */
function createOutbox() {
  let client: Partial<AnalyticsClient> | undefined;
  const waiting: Parameters<AnalyticsClient['track']>[] = [];
  return {
    track(event: string, properties?: AnalyticsMeta) {
      const report = [event.toLowerCase(), toWireProperties(properties)] as const;
      if (client) client.track?.(...report);
      else waiting.push([...report]);
    },
    open(newClient: Partial<AnalyticsClient>) {
      client = newClient;
      for (const report of waiting.splice(0)) client.track?.(...report);
    },
  };
}

export function MixpanelProvider({ children }: { children: ReactNode }) {
  const [mixpanel, setMixpanel] = useState<Partial<AnalyticsClient>>();
  const [outbox] = useState(createOutbox);
  const profile = useAppSelector(selectMyProfile);
  const { iUser } = profile;

  // The first screen doesn't wait for the client.
  useEffect(() => void whenIdle(() => setMixpanel(createClient())), []);

  const identify = useEffectEvent((client: AnalyticsClient, id: number) => {
    crashReporter.setUser(String(id), profile.Email, profile.Name);
    client.identify(String(id));
    client.setPeopleProperty('$iterable_user_id', id);
    client.setPeopleProperty('$email', profile.Email);
    client.setPeopleProperty('$name', profile.FullName);
  });

  // Once per member: a changed e-mail address or name isn't a new identity.
  useEffect(() => {
    if (iUser && mixpanel && isReady(mixpanel)) identify(mixpanel, iUser);
  }, [iUser, mixpanel]);

  // After `identify`, so that the queued events belong to the member.
  useEffect(() => {
    if (mixpanel) outbox.open(mixpanel);
  }, [mixpanel, outbox]);

  return <MixpanelContext value={{ mixpanel: mixpanel ?? {}, track: outbox.track }}>{children}</MixpanelContext>;
}

export function useMixpanel() {
  const context = useContext(MixpanelContext);
  if (!context) throw new Error('useMixPanel must be used within a MixPanel Provider');
  return context;
}
