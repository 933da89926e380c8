import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Bottles', id: 'nHA/Os+L' },
  none: { defaultMessage: 'No Bottles', id: '+e/rRqQE' },
  noneLeft: { defaultMessage: 'There are no bottles to show here.', id: 'l771wy6u' },
});

type NoBottlesProps = {
  /** The request failed, so there may be some. */
  hasFailed?: boolean;
  onRetry?: () => void;
};

export function NoBottles({ hasFailed, onRetry }: NoBottlesProps) {
  const { formatMessage } = useIntl();
  return hasFailed ? (
    <FailedLoad onRetry={onRetry} title={formatMessage(messages.failed)} />
  ) : (
    <EmptyScreen message={formatMessage(messages.noneLeft)} title={formatMessage(messages.none)} />
  );
}
