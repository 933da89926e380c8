import { View, type StyleProp, type ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WaitingCard } from '@/widgets/wine/cards/WaitingCard';
import { WineTraits } from '@/widgets/wine/cards/WineTraits';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { useWine } from '@/widgets/wine/useWine';

type ReviewWineListItemProps = { iWine: number; onPressReview: () => void; style?: StyleProp<ViewStyle> };

export function ReviewWineListItem({ iWine, onPressReview, style }: ReviewWineListItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { loadState, imageUri, wineName, vintage, ...traits } = useWine({ iWine }).card;
  if (loadState) {
    return (
      <View style={[styles.row, style]}>
        <WaitingCard {...loadState} height={styles.image.height} isCentred />
      </View>
    );
  }
  return (
    <DebouncedPressable
      onPress={onPressReview}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.row, style]}
    >
      <WineImage style={styles.image} uri={imageUri} />
      <View style={styles.texts}>
        <Text color={theme.colors.gray[900]} numberOfLines={3} variant="titleSmall" weight="semibold">
          {getWineTitle(wineName, vintage)}
        </Text>
        <WineTraits {...traits} />
      </View>
      <QuorvelIcon name="CaretRight" size={16} />
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    borderBottomColor: colors.gray[200],
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingVertical: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[100] },
  image: { height: 60, width: 40 },
  texts: { flex: 1, gap: spacing.smaller },
}));
