import { useIntl } from 'react-intl';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Callout } from '@/design-system/callouts/Callout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  outdated: { defaultMessage: 'Unable to refresh the reviews', id: 'MKnfW3+p' },
  incomplete: { defaultMessage: 'Unable to load more reviews', id: 'ZIahGQ18' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

/** Stands beside the notes that are held when others have not come. */
export function FailedNotes({ isOutdated, onRetry }: { isOutdated: boolean; onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Callout
      primaryAction={<TextButton onPress={onRetry}>{formatMessage(messages.retry)}</TextButton>}
      style={getStyles(useCustomTheme()).callout}
    >
      {formatMessage(isOutdated ? messages.outdated : messages.incomplete)}
    </Callout>
  );
}

const getStyles = themed(({ spacing }) => ({
  callout: { alignSelf: 'center', margin: spacing.large, width: 'auto' },
}));
