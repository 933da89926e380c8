import { useEffect, useEffectEvent, useState } from 'react';

import { getSessionId } from '@/api/client/apiClient';

import type { DraftToSend } from './useKeptDraft';

/**
 * For forms that close without a question: whoever closes one has given up what is in it, unless it is on its way. Then it
 * is found again when the service hasn't taken it, as it is when the session's end has closed the form.
 */
export function useDropOnClosing({ drop }: Pick<DraftToSend, 'drop'>, isSending: boolean) {
  const [session] = useState(getSessionId);
  const close = useEffectEvent(() => {
    if (!isSending && getSessionId() === session) drop();
  });
  useEffect(() => () => close(), []);
}
