import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load your bottles', id: '2shnp0yD' },
  checkConnection: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
  none: { defaultMessage: 'No Bottles', id: '+e/rRqQE' },
  noneLeft: { defaultMessage: 'There are no bottles to show here.', id: 'l771wy6u' },
});

type NoBottlesProps = {
  /** Whether nobody knows if there are any. */
  hasFailed?: boolean;
  onRetry?: () => void;
};

/** Says why there are no bottles to see. */
export function NoBottles({ hasFailed, onRetry }: NoBottlesProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  return hasFailed ? (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={() => onRetry?.()} />}
      message={formatMessage(messages.checkConnection)}
      style={styles.block}
      title={formatMessage(messages.failed)}
    />
  ) : (
    <EmptyScreen message={formatMessage(messages.noneLeft)} style={styles.block} title={formatMessage(messages.none)} />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: { backgroundColor: colors.white, paddingTop: spacing.extraLarge },
}));
