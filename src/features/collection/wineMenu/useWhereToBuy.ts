import { useIntl } from 'react-intl';

import { whereToBuy } from '@/api/wines';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useLinking } from '@/navigation/webPages/useLinking';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';

/** Opens a wine's offers outside the app, unless the member has left the screen in the meantime. */
export function useWhereToBuy() {
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  const getIsFocused = useGetIsFocused();
  const { sendMessage } = useSnackbar();

  return async (wineId: number) => {
    const prices = await whereToBuy(wineId).catch(() => undefined);
    if (!getIsFocused()) return;
    const link = prices?.winesearcher?.link;
    if (link) await openUrl(link);
    else sendMessage({ message: formatMessage(snackbarMessages.generalError) });
  };
}
