import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Callout } from '@/design-system/callouts/Callout';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Spacing } from '@/design-system/theme/spacing';
import { defineMessages } from '@/utils/defineMessages';

import { feedMessages } from './feedMessages';

const messages = defineMessages({ retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' } });

/** Tells that a feed is empty because nothing came. */
export function FailedFeed({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.frame, containerStyles.maxWidthContainer]}>
      <Callout
        primaryAction={<TextButton onPress={onRetry}>{formatMessage(messages.retry)}</TextButton>}
        variant="muted"
      >
        {formatMessage(feedMessages.failed)}
      </Callout>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { padding: Spacing.large, paddingBottom: 0 } });
