import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';

type TextButtonProps = Omit<TextProps, 'onPress'> &
  Pick<DebouncedPressableProps, 'onPress'> & { iconRight?: ReactNode };

/** A text that acts as a button. */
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

// Reaches up: such a text often stands right above a field, which needs the room below.
const REACH = 12;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    marginTop: -REACH,
    // The frame that shows the keyboard's focus would lie on the letters.
    outlineOffset: 2,
    paddingTop: REACH,
  },
});
