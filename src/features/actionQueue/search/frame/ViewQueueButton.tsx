import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { testViewActionQueueButton } from '@/constants/testIds';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ viewQueue: { defaultMessage: 'View Queue', id: 'G9W4aPwj' } });

type ViewQueueButtonProps = { totalItemsInQueue: number; onPress: () => void };

export function ViewQueueButton({ totalItemsInQueue, onPress }: ViewQueueButtonProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { surface } = theme.colors;
  const { track } = useMixpanel();
  const path = useAppPathName();
  const label = formatMessage(messages.viewQueue);

  const open = () => {
    track(EVENTS.OPEN_QUEUE, { ...getMeta(path), action: ACTIONS.OPEN, entity: ENTITY.QUEUE, label });
    onPress();
  };

  return (
    <DebouncedPressable onPress={open} style={styles.pill} testID={testViewActionQueueButton}>
      <QuorvelIcon accessibilityElementsHidden color={surface} name="ListPlus" size={28} />
      <Text color={surface} style={styles.label} variant="bodyMedium" weight="semibold">
        {label}
      </Text>
      <View style={styles.badge}>
        <Text color={surface} variant="bodyLarge" weight="semibold">
          {totalItemsInQueue}
        </Text>
      </View>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  pill: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: colors.primary,
    borderRadius: MAX_BORDER_RADIUS,
    flexDirection: 'row',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    minHeight: 56,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.base,
    width: '100%',
  },
  label: { flex: 1, textAlign: 'center' },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.rose[900],
    borderRadius: MAX_BORDER_RADIUS,
    justifyContent: 'center',
    minWidth: 32,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.smaller,
  },
}));
