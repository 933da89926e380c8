import { useIntl } from 'react-intl';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { ErrorScreen } from '@/navigation/ErrorScreen';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' },
  notFound: { defaultMessage: "This wine can't be found. It may have been removed.", id: '0YD6vOvL' },
});

/** As returned by `useWine`. */
export type WineFetch = { hasFetched: boolean; isNotFound: boolean; retry: () => void };

type WinePlaceholderProps = WineFetch & {
  /** "line" is for the wine's card. */
  size?: 'page' | 'line';
  isOnBlack?: boolean;
};

/** Loading, error and not-found states of a wine. */
export function WinePlaceholder({ hasFetched, isNotFound, retry, size = 'page', isOnBlack }: WinePlaceholderProps) {
  const { formatMessage } = useIntl();
  if (!hasFetched) return size === 'page' ? <LoadingSpinner isOnBlack={isOnBlack} /> : <ActivityIndicator />;
  if (!isNotFound) {
    return <FailedLoad isOnBlack={isOnBlack} onRetry={retry} size={size} title={formatMessage(messages.failed)} />;
  }
  const message = formatMessage(messages.notFound);
  if (size === 'page' && !isOnBlack) return <ErrorScreen message={message} />;
  return <FailedLoad isOnBlack={isOnBlack} message="" size={size} title={message} />;
}
