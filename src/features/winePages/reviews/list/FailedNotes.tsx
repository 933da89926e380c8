import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Spacing } from '@/design-system/theme/spacing';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  outdated: { defaultMessage: 'Unable to refresh the reviews', id: 'MKnfW3+p' },
  incomplete: { defaultMessage: 'Unable to load more reviews', id: 'ZIahGQ18' },
});

/** Shown next to loaded notes when a refresh or a further page has failed. */
export function FailedNotes({ isOutdated, onRetry }: { isOutdated: boolean; onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.frame, useColumnInset()]}>
      <FailedLoad
        onRetry={onRetry}
        size="line"
        title={formatMessage(isOutdated ? messages.outdated : messages.incomplete)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { paddingVertical: Spacing.large } });
