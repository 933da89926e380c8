import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { testSnackbarFailureText, testSnackbarSuccessText } from '@/constants/testIds';
import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { announce } from '../text/announce';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { SnackbarActions } from './SnackbarActions';
import { SnackbarTypeIcon } from './SnackbarTypeIcon';

type SnackbarProps = Partial<
  Pick<SnackbarMessage, 'action1' | 'action2' | 'customIconName' | 'CustomText' | 'message' | 'type'>
> & { closeSnackbar?: () => void; onLayout?: ViewProps['onLayout'] };

export function Snackbar({
  type,
  message = '',
  action1,
  action2,
  closeSnackbar,
  CustomText,
  customIconName,
  onLayout,
}: SnackbarProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { track } = useMixpanel();
  const isError = type === 'error';
  // Lets presses through to the row that it covers. Not if the card has an action: a near miss would press the row.
  const isOnlyRead = !action1 && !action2 && !CustomText;

  useEffect(() => {
    track(EVENTS.VIEW_SNACKBAR, {
      category: CATEGORIES.NAVIGATION,
      action: ACTIONS.VIEW,
      entity: ENTITY.SNACKBAR,
      label: message,
    });
    announce({ message, queue: true });
  }, [message, track]);

  const run = (event?: () => void) => {
    event?.();
    closeSnackbar?.();
  };

  return (
    <View style={styles.container}>
      <View onLayout={onLayout} style={[styles.card, isOnlyRead && styles.passing]}>
        {!!type && (
          <SnackbarTypeIcon
            action1={action1}
            customIconName={customIconName}
            onPress={() => run(action1?.event)}
            type={type}
          />
        )}
        <View style={[styles.text, isOnlyRead && styles.untouched]}>
          <Text
            color={isError ? theme.colors.red[600] : undefined}
            testID={isError ? testSnackbarFailureText : testSnackbarSuccessText}
            variant="bodySmall"
          >
            {CustomText ?? message}
          </Text>
        </View>
        <SnackbarActions action1={action1} action2={action2} run={run} />
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  container: { padding: spacing.base, pointerEvents: 'box-none', width: '90%' },
  card: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderRadius: roundness,
    elevation: 8,
    flexDirection: 'row',
    minHeight: 56,
    padding: spacing.large,
    shadowColor: colors.black,
    shadowOffset: { height: 4, width: 0 },
    shadowOpacity: 0.2,
    shadowRadius: 8,
  },
  text: { flex: 1 },
  passing: { pointerEvents: 'box-none' },
  untouched: { pointerEvents: 'none' },
}));
