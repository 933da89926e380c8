import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Callout } from '@/design-system/callouts/Callout';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Spacing } from '@/design-system/theme/spacing';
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
    <View style={[styles.frame, containerStyles.maxWidthContainer]}>
      <Callout
        primaryAction={<TextButton onPress={onRetry}>{formatMessage(messages.retry)}</TextButton>}
        variant="muted"
      >
        {formatMessage(isOutdated ? messages.outdated : messages.incomplete)}
      </Callout>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { padding: Spacing.large } });
