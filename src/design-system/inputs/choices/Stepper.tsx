import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { getIsTabletDevice } from '@/platform/deviceType';
import { defineMessages } from '@/utils/defineMessages';

import { QuorvelIcon } from '../../icons/QuorvelIcon';
import { DebouncedPressable } from '../../pressables/DebouncedPressable';
import { announce } from '../../text/announce';
import { getTextStyle } from '../../text/getTextStyle';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { FlexRow } from '../../scaffolding/FlexRow';
import { TextInput } from '../TextInput';

const messages = defineMessages({
  decrease: { defaultMessage: 'Decrease quantity', id: 'iL0n4UpZ' },
  increase: { defaultMessage: 'Increase quantity', id: '3ZPs5MAV' },
  quantity: { defaultMessage: 'Quantity', id: 'qVGRIEwv' },
});

/** Empty once the member has cleared the field or typed 0. */
export type StepperValue = number | '';

type StepperProps = {
  value: StepperValue;
  onChange: (value: StepperValue) => void;
  /** Applies to the buttons only; typed values are for the form to validate. */
  minValue?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

function readQuantity(text: string): StepperValue {
  const quantity = parseInt(text, 10);
  return text === '0' || Number.isNaN(quantity) ? '' : quantity;
}

/** For controls beside it. */
export const getStepperHeight = () => (getIsTabletDevice() ? 48 : 40);

export function Stepper({ value, onChange, minValue = 0, disabled = false, style }: StepperProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const iWine = parseInt(String(useLocalSearchParams().wineId), 10);
  const height = getStepperHeight();

  const sendEvent = (use: string) =>
    track(EVENTS.PRESS_QUANTITY_STEPPER, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      label: `Stepper - ${use}`,
    });

  const step = (next: number, use: string) => {
    const quantity = Math.max(next, minValue);
    onChange(quantity);
    announce({ message: String(quantity) });
    sendEvent(use);
  };
  const decrease = () => step(value === '' ? 0 : value - 1, 'decrement (-1)');
  const increase = () => step(value === '' ? 1 : value + 1, 'increment (+1)');

  const button = {
    disabled,
    opacityEffect: false,
    pressedStyle: styles.pressed,
  };
  const size = { height, width: height };

  return (
    <FlexRow style={[styles.row, { height }, style]}>
      <DebouncedPressable
        {...button}
        accessibilityLabel={formatMessage(messages.decrease)}
        onPress={decrease}
        style={[styles.button, styles.left, size, disabled && styles.disabled]}
      >
        <QuorvelIcon color={theme.colors.khaki[700]} name="Minus" size={20} />
      </DebouncedPressable>
      <TextInput
        accessibilityLabel={formatMessage(messages.quantity)}
        alwaysPassByValue
        analyticsMeta={{ screen_name: screenName, ...(Number.isNaN(iWine) ? {} : { iWine }) }}
        autoFocus={false}
        contentStyle={styles.middle}
        editable={!disabled}
        inputHeight={height}
        keyboardType="numeric"
        onChangeText={(text) => onChange(readQuantity(text))}
        onFocus={() => sendEvent('textInputFocused')}
        style={styles.number}
        value={String(value)}
      />
      <DebouncedPressable
        {...button}
        accessibilityLabel={formatMessage(messages.increase)}
        onPress={increase}
        style={[styles.button, styles.right, size, disabled && styles.disabled]}
      >
        <QuorvelIcon color={theme.colors.khaki[700]} name="Plus" size={20} />
      </DebouncedPressable>
    </FlexRow>
  );
}

const BORDER = 2 * StyleSheet.hairlineWidth;
const { color, lineHeight, ...numberFont } = getTextStyle({ variant: 'bodySmall' });

const getStyles = themed(({ colors, roundness }) => ({
  row: { width: '100%' },
  button: { alignItems: 'center', borderColor: colors.khaki[300], borderWidth: BORDER, justifyContent: 'center' },
  left: { borderBottomLeftRadius: roundness, borderTopLeftRadius: roundness },
  right: { borderBottomRightRadius: roundness, borderTopRightRadius: roundness },
  pressed: { backgroundColor: colors.gray[200] },
  disabled: { backgroundColor: colors.gray[50] },
  middle: { flex: 1, width: 'auto' },
  // The borders of the buttons complete the frame.
  number: {
    ...numberFont,
    backgroundColor: 'transparent',
    borderBottomWidth: BORDER,
    borderColor: colors.khaki[300],
    borderLeftWidth: 0,
    borderRadius: 0,
    borderRightWidth: 0,
    borderTopWidth: BORDER,
    borderWidth: 0,
    textAlign: 'center',
  },
}));
