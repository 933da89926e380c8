import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

export const ORIENTATION = { VERTICAL: 'vertical', HORTIZONTAL: 'horizontal' } as const;

type TileProps = Pick<DebouncedPressableProps, 'onPress' | 'opacityEffect' | 'testID'> & {
  children: ReactNode;
  orientation?: (typeof ORIENTATION)[keyof typeof ORIENTATION];
  style?: StyleProp<ViewStyle>;
};

export function Tile({
  children,
  orientation = ORIENTATION.HORTIZONTAL,
  onPress,
  opacityEffect = true,
  style,
  testID,
}: TileProps) {
  const styles = getStyles(useCustomTheme());
  const panel = (
    <View style={[styles.panel, styles[orientation], style]} testID={testID}>
      {children}
    </View>
  );
  if (!onPress) return panel;
  return (
    <DebouncedPressable onPress={onPress} opacityEffect={opacityEffect}>
      {panel}
    </DebouncedPressable>
  );
}

type TileTextProps = Pick<TextProps, 'variant' | 'weight'> & { text: string };

const TileTitle = ({
  text,
  variant = 'titleSmall',
  weight = 'bold',
  numberOfLines = 3,
}: TileTextProps & { numberOfLines?: number }) => (
  <Text ellipsizeMode="tail" numberOfLines={numberOfLines} variant={variant} weight={weight}>
    {text}
  </Text>
);

function TileCaption({ text, variant = 'bodyXS', weight = 'bold' }: TileTextProps) {
  const { colors } = useCustomTheme();
  return (
    <Text color={colors.gray[500]} variant={variant} weight={weight}>
      {text.toUpperCase()}
    </Text>
  );
}

Tile.Title = TileTitle;
Tile.Caption = TileCaption;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  panel: {
    backgroundColor: colors.white,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexGrow: 1,
  },
  horizontal: { padding: spacing.large, width: '100%' },
  vertical: { padding: spacing.base, paddingBottom: spacing.baseAndAHalf, width: 200 },
}));
