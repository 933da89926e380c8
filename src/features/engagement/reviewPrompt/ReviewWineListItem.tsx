import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';
import { useWine } from '@/widgets/wine/useWine';

type ReviewWineListItemProps = { iWine: number; onPressReview: () => void; style?: StyleProp<ViewStyle> };

export function ReviewWineListItem({ iWine, onPressReview, style }: ReviewWineListItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { wine, imageUri, loading } = useWine({ iWine });
  if (!wine) return null;
  return (
    <DebouncedPressable
      disabled={loading}
      onPress={onPressReview}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.row, style]}
    >
      <WineImage style={styles.image} uri={imageUri} />
      {loading ? (
        <ActivityIndicator style={styles.texts} />
      ) : (
        <View style={styles.texts}>
          <Text color={theme.colors.gray[900]} numberOfLines={3} variant="titleSmall" weight="semibold">
            {getWineTitle(wine.Wine, wine.Vintage)}
          </Text>
          <WineColorVarietal {...wine} />
          <WineLocationInfo {...wine} depth={2} />
        </View>
      )}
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
