import { useIntl } from 'react-intl';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { DeadEnd } from '@/navigation/DeadEnd';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' },
  gone: { defaultMessage: "This wine can't be found. It may have been removed.", id: '0YD6vOvL' },
});

/** As returned by `useWine`. */
export type WineFetch = { hasFetched: boolean; isGone: boolean; retry: () => void };

type WinePlaceholderProps = WineFetch & {
  /** "line" is for the wine's card. */
  size?: 'page' | 'line';
  isOnBlack?: boolean;
};

/** Loading, error and not-found states of a wine. */
export function WinePlaceholder({ hasFetched, isGone, retry, size = 'page', isOnBlack }: WinePlaceholderProps) {
  const { formatMessage } = useIntl();
  if (!hasFetched) return size === 'page' ? <LoadingOnTop isOnBlack={isOnBlack} /> : <ActivityIndicator />;
  if (!isGone) {
    return <FailedLoad isOnBlack={isOnBlack} onRetry={retry} size={size} title={formatMessage(messages.failed)} />;
  }
  const message = formatMessage(messages.gone);
  if (size === 'page' && !isOnBlack) return <DeadEnd message={message} />;
  return <FailedLoad isOnBlack={isOnBlack} message="" size={size} title={message} />;
}
