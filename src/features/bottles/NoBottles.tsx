import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load your bottles', id: '2shnp0yD' },
  checkConnection: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
  none: { defaultMessage: 'No Bottles', id: '+e/rRqQE' },
  noneLeft: { defaultMessage: 'You have no bottles of this wine to show here.', id: 'URoNoHa2' },
});

type NoBottlesProps = {
  /** Whether nobody knows if there are any. */
  hasFailed: boolean;
  onRetry: () => void;
};

/** Says why there are no bottles to see. */
export function NoBottles({ hasFailed, onRetry }: NoBottlesProps) {
  const { formatMessage } = useIntl();
  return hasFailed ? (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      message={formatMessage(messages.checkConnection)}
      title={formatMessage(messages.failed)}
    />
  ) : (
    <EmptyScreen message={formatMessage(messages.noneLeft)} title={formatMessage(messages.none)} />
  );
}
