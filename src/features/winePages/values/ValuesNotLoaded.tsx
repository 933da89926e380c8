import { useIntl } from 'react-intl';
import type { ComponentProps } from 'react';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the values of this wine.', id: 'whGsmP9/' },
});

type ValuesNotLoadedProps = Pick<ComponentProps<typeof FailedLoad>, 'onRetry' | 'size'>;

/** Not an empty state: the member may have set values. */
export function ValuesNotLoaded({ onRetry, size = 'line' }: ValuesNotLoadedProps) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} size={size} title={formatMessage(messages.failed)} />;
}
