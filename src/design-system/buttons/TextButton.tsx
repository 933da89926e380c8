import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';

type TextButtonProps = Omit<TextProps, 'onPress'> &
  Pick<DebouncedPressableProps, 'onPress'> & { iconRight?: ReactNode };

export function TextButton({ onPress, testID, iconRight, style, children, ...textProps }: TextButtonProps) {
  const { colors } = useCustomTheme();
  return (
    <DebouncedPressable onPress={onPress} style={styles.row} testID={testID}>
      <Text color={colors.primary} style={style} variant="bodySmall" weight="bold" {...textProps}>
        {children}
      </Text>
      {iconRight}
    </DebouncedPressable>
  );
}

// Extends the touch target upwards: right below there is often a field, which needs the space.
const HIT_SLOP = 12;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    marginTop: -HIT_SLOP,
    // Keeps the focus ring off the letters.
    outlineOffset: 2,
    paddingTop: HIT_SLOP,
  },
});
