import { useIntl } from 'react-intl';

import { whereToBuy } from '@/api/wines';
import { useLinking } from '@/navigation/webPages/useLinking';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';

/** Opens the offers for a wine outside the app. */
export function useWhereToBuy() {
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  const { sendMessage } = useSnackbar();

  return async (wineId: number) => {
    const prices = await whereToBuy(wineId).catch(() => undefined);
    const link = prices?.winesearcher?.link;
    if (link) await openUrl(link);
    else sendMessage({ message: formatMessage(snackbarMessages.generalError) });
  };
}
