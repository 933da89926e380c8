import { useIntl } from 'react-intl';
import { useWindowDimensions, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testAddBotlesButton, testConsumeBottlesButton } from '@/constants/testIds';
import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
});

/** With less space for each, the buttons wrap. */
const MIN_BUTTON_WIDTH = 130;

type Action = Pick<ButtonProps, 'disabled' | 'loading' | 'onPress'>;
type BottomActionsProps = Pick<ViewProps, 'onFocus' | 'onLayout'> & { add: Action; consume: Action };

export function BottomActions({ add, consume, ...events }: BottomActionsProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const props = {
    iconSize: 20,
    labelStyle: styles.label,
    style: [styles.button, { width: MIN_BUTTON_WIDTH * fontScale }],
  };
  return (
    <View {...events} style={[styles.bar, !bottom && styles.clearOfEdge]}>
      <View style={[containerStyles.maxWidthContainer, styles.row]}>
        <Button
          {...props}
          {...add}
          buttonColor={theme.colors.gray[50]}
          icon="PlusCircle"
          label={formatMessage(messages.addBottles)}
          mode="outlined"
          testID={testAddBotlesButton}
        />
        <Button
          {...props}
          {...consume}
          icon="CheckCircle"
          label={formatMessage(messages.consume)}
          testID={testConsumeBottlesButton}
        />
      </View>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  bar: { paddingHorizontal: spacing.large, paddingTop: spacing.large },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.large },
  clearOfEdge: { paddingBottom: spacing.large },
  button: { flexGrow: 1 },
  // Keeps both labels complete on the smallest phones.
  label: { marginRight: spacing.baseAndAHalf },
}));
