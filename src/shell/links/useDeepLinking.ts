import { useRootNavigationState, useSegments } from 'expo-router';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';

import { IsEditorOpenContext } from '@/design-system/editor/InputBottomSheetContext';
import { incomingLinks } from '@/platform/incomingLinks';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { getRoutePath } from '@/platform/linkKinds';
import { useOpenLink } from '@/navigation/links/useOpenLink';

import { reportAttribution } from './attributionLink';
import { getNextStep, resolveLink, type IncomingLink } from './incomingLink';

const messages = defineMessages({
  logInFirst: { id: 'LlUuZwbD', defaultMessage: 'Please log in to view this content' },
});

type DeepLinkingOptions = {
  isSignedIn: boolean;
  /** Until then it is unknown whether the stored session is still valid. */
  appIsReady: boolean;
};

/**
 * Opens links from the system, immediately or after the sign-in. The latest one wins.
 * The router has already opened the link that started the app, unless no member was signed in.
 */
export function useDeepLinking({ isSignedIn, appIsReady }: DeepLinkingOptions) {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const openLink = useOpenLink();
  const [incoming, setIncoming] = useState<IncomingLink>();

  // Waits for the first screen after a sign-in, so that the member can go back to it from the linked one.
  const isInside = useSegments()[0] === '(authed)';
  const isNavigationReady = Boolean(useRootNavigationState()?.key);
  // A link to a tab closes the form that is to receive the text.
  const isEditorOpen = use(IsEditorOpenContext);
  const canFollow = appIsReady && isNavigationReady && (isInside || !isSignedIn) && !isEditorOpen;

  useEffect(() => {
    void incomingLinks.getStartingLink().then((link) => {
      if (link) setIncoming((newer) => newer ?? { link, stage: getRoutePath(link) ? 'opened' : 'new' });
    });
    return incomingLinks.watchLinks((link) => {
      reportAttribution(link);
      setIncoming((current) => (current?.link === link ? current : { link, stage: 'new' }));
    });
  }, []);

  /** Returns what is left to do, if anything. */
  const follow = useEffectEvent(async (current: IncomingLink): Promise<IncomingLink | undefined> => {
    const { link } = current;
    const step = getNextStep(current, isSignedIn);
    if (step === 'queue' || step === 'reject') {
      sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.logInFirst) });
    }
    switch (step) {
      case 'wait':
        return current;
      case 'queue':
        return { link, stage: 'queued' };
      case 'resolve': {
        const target = await resolveLink(link);
        return target ? { link: target, stage: 'resolved' } : undefined;
      }
      case 'open':
        // Not within this effect: a link screen closes itself when it opens, and the router would loop.
        setTimeout(() => {
          // A sheet stays mounted below the linked page, and its focused field would keep the keyboard open.
          Keyboard.dismiss();
          openLink(getRoutePath(link)!);
        });
        return undefined;
      case 'leaveApp':
        await openExternalUrl(link).catch(() => undefined);
        return undefined;
      case 'reject':
      case 'drop':
        return undefined;
    }
  });

  useEffect(() => {
    if (!incoming || !canFollow) return;
    // Keeps a link that arrived meanwhile: on iPhones, leaving the app may lead back into it.
    void follow(incoming).then((rest) => setIncoming((latest) => (latest === incoming ? rest : latest)));
  }, [canFollow, incoming, isSignedIn]);
}
