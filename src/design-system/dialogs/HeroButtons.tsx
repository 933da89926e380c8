import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from '../buttons/Button';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { StackedButton, type StackedButtonProps } from './StackedButton';

type HeroButtonsProps = {
  /** Stacked, each at full width. */
  buttons?: ButtonProps[];
  /** Side by side, instead of `buttons`. */
  horizontalButtons?: StackedButtonProps[];
  style?: StyleProp<ViewStyle>;
};

export function HeroButtons({ buttons = [], horizontalButtons = [], style }: HeroButtonsProps) {
  const styles = getStyles(useCustomTheme());
  if (horizontalButtons.length) {
    return (
      <View style={[styles.row, style]}>
        {horizontalButtons.map((button) => (
          <StackedButton key={button.label} {...button} />
        ))}
      </View>
    );
  }
  if (!buttons.length) return null;
  return (
    <View style={[styles.column, style]}>
      {buttons.map((button, index) => (
        <Button fullwidth key={button.testID ?? index} {...button} />
      ))}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.base, justifyContent: 'flex-end' },
  column: { gap: spacing.base, width: '100%' },
}));
