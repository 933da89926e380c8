import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';

import type { DraftToSend } from './useKeptDraft';

/**
 * For forms that close without confirmation: drops the draft on unmount. Keeps it while it is being sent, in case that
 * fails, and if the form closed because the session ended.
 */
export function useDropOnClosing({ drop }: Pick<DraftToSend, 'drop'>, isSending: boolean) {
  const [session] = useState(getSessionId);
  const close = useEffectEvent(() => {
    if (!isSending && getSessionId() === session) drop();
  });
  useEffect(() => () => close(), []);
}
