import { useEffect, useEffectEvent } from 'react';

import type { DraftToSend } from './useKeptDraft';

/**
 * For forms that close without a question: whoever closes one has given up what is in it, unless it is on its way. Then it
 * is found again when the service hasn't taken it.
 */
export function useDropOnClosing({ drop }: Pick<DraftToSend, 'drop'>, isOnItsWay: boolean) {
  const close = useEffectEvent(() => {
    if (!isOnItsWay) drop();
  });
  useEffect(() => () => close(), []);
}
