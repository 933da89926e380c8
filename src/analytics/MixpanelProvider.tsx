import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';

import { selectMyProfile } from '@/store/members/usersSlice';
import { createAnalyticsClient } from '@/platform/analyticsClient';
import type { AnalyticsClient } from '@/platform/analyticsClient/types';
import { configuration } from '@/platform/configuration';
import { crashReporter } from '@/platform/crashReporter';
import { useAppSelector } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

import type { AnalyticsMeta } from './AnalyticsMeta';
import { toWireProperties } from './toWireProperties';

type MixpanelContextValue = {
  /** An empty record until the client is there; events sent until then are lost. */
  mixpanel: Partial<AnalyticsClient>;
  track: (event: string, properties?: AnalyticsMeta) => void;
};

const MixpanelContext = createContext<MixpanelContextValue | undefined>(undefined);

const isReady = (client: Partial<AnalyticsClient>): client is AnalyticsClient => 'track' in client;

function startClient() {
  try {
    return createAnalyticsClient(configuration.mixpanel.projectToken);
  } catch (error) {
    console.warn('Analytics stay off', describeFailure(error));
    return {};
  }
}

export function MixpanelProvider({ children }: { children: ReactNode }) {
  const [mixpanel, setMixpanel] = useState<Partial<AnalyticsClient>>({});
  const profile = useAppSelector(selectMyProfile);
  const { iUser } = profile;

  // eslint-disable-next-line react-hooks/set-state-in-effect -- the first screen doesn't wait for the client
  useEffect(() => setMixpanel(startClient()), []);

  const identify = useEffectEvent((client: AnalyticsClient, id: number) => {
    crashReporter.setUser(String(id), profile.Email, profile.Name);
    client.identify(String(id));
    client.setPeopleProperty('$iterable_user_id', id);
    client.setPeopleProperty('$email', profile.Email);
    client.setPeopleProperty('$name', profile.FullName);
  });

  // Once for each member: a changed address or name is no new identity.
  useEffect(() => {
    if (iUser && isReady(mixpanel)) identify(mixpanel, iUser);
  }, [iUser, mixpanel]);

  const track = (event: string, properties?: AnalyticsMeta) => {
    mixpanel.track?.(event.toLowerCase(), toWireProperties(properties));
  };

  return <MixpanelContext value={{ mixpanel, track }}>{children}</MixpanelContext>;
}

export function useMixpanel() {
  const context = useContext(MixpanelContext);
  if (!context) throw new Error('useMixPanel must be used within a MixPanel Provider');
  return context;
}
