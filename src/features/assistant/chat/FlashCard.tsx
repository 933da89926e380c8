import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { measureTextLines } from '@/platform/elements/textLines';

const MAX_SHARE_OF_WINDOW = 0.48;

type FlashCardProps = { title: string; onPress: () => void };

/** A suggested prompt. Emphasizes its first line. */
export function FlashCard({ title, onPress }: FlashCardProps) {
  const theme = useCustomTheme();
  const { black, gray } = theme.colors;
  const styles = getStyles(theme);
  const { width } = useWindowDimensions();
  const [firstLine, setFirstLine] = useState('');
  return (
    <DebouncedPressable
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.card, { maxWidth: MAX_SHARE_OF_WINDOW * width }]}
    >
      <Text
        {...measureTextLines(([line = '']) => setFirstLine((current) => current || line))}
        color={black}
        maxFontSizeMultiplier={1.5}
        variant="button"
      >
        {firstLine || title}
        {!!firstLine && (
          <Text color={gray[500]} maxFontSizeMultiplier={1.5} variant="button">
            {title.slice(firstLine.length)}
          </Text>
        )}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  card: {
    backgroundColor: colors.white,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexGrow: 1,
    padding: spacing.large,
  },
  pressed: { backgroundColor: colors.gray[200] },
}));
