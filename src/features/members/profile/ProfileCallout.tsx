import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Callout } from '@/design-system/callouts/Callout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  requested: { defaultMessage: 'Your friend request with this user is pending.', id: 'Tl/r++QA' },
  blocked: { defaultMessage: 'You have muted and blocked this user account.', id: 'LumR1V+S' },
});

export function ProfileCallout({ isBlocked, isRequested }: { isBlocked: boolean; isRequested: boolean }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <View style={styles.column}>
      {isRequested && <Callout>{formatMessage(messages.requested)}</Callout>}
      {isBlocked && <Callout>{formatMessage(messages.blocked)}</Callout>}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ column: { gap: spacing.base, width: '100%' } }));
