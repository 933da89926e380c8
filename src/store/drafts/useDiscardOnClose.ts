import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';

import type { DraftToSend } from './useSavedDraft';

/**
 * For forms that close without confirmation: discards the draft on unmount. Keeps it while it is being sent, in case
 * that fails, and if the form closed because the session ended.
 */
export function useDiscardOnClose({ discard }: Pick<DraftToSend, 'discard'>, isSending: boolean) {
  const [session] = useState(getSessionId);
  const close = useEffectEvent(() => {
    if (!isSending && getSessionId() === session) discard();
  });
  useEffect(() => () => close(), []);
}
