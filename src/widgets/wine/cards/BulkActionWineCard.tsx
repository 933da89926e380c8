import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Card, type CardProps } from '@/design-system/cards/Card';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { WineImage } from '../identity/WineImage';

const EMPTY_LINE = ' ';

type BulkActionWineCardProps = Pick<
  CardProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'style'
> & {
  title?: string;
  imageUrl?: string;
  /** One line about the bottles: a text or an element. */
  bottleInfo?: ReactNode;
  // Anything but an element is ignored in these slots: React Native can't render text outside of a `Text`.
  cardHeader?: ReactNode;
  actionMenu?: ReactNode;
  cardFooter?: ReactNode;
  /** Multi-select mode: shows a checkbox if the card `isSelectable`. */
  isEditing?: boolean;
  isSelectable?: boolean;
  isSelected?: boolean;
  loading?: boolean;
  onSelect?: () => void;
  onPress?: () => void;
};

const getElement = (slot: ReactNode) => (isValidElement(slot) ? slot : null);

export function BulkActionWineCard({
  title,
  imageUrl,
  bottleInfo,
  cardHeader,
  actionMenu,
  cardFooter,
  isEditing = false,
  isSelectable = false,
  isSelected = false,
  loading = false,
  onSelect,
  onPress,
  style,
  ...rest
}: BulkActionWineCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const isChoosing = isEditing && isSelectable;
  return (
    <Card
      {...rest}
      onPress={isChoosing ? onSelect : onPress}
      opacityEffect={false}
      style={[cardStyles.collectionCardPadding, styles.card, isChoosing && styles.choosing, style]}
    >
      {isChoosing && (
        <Checkbox
          accessibilityHint="Select wine to edit"
          accessibilityLabel={title}
          checked={isSelected}
          onChange={() => onSelect?.()}
        />
      )}
      <View style={[styles.column, isChoosing && styles.besideBox]}>
        {getElement(cardHeader)}
        <View style={styles.wine}>
          <WineImage style={styles.image} uri={imageUrl} />
          <View style={styles.texts}>
            <View style={styles.titleRow}>
              <Text style={styles.title} variant="titleSmall">
                {title}
              </Text>
              {getElement(actionMenu)}
            </View>
            {getElement(bottleInfo) ?? (
              <Text color={theme.colors.gray[500]} variant="bodySmall">
                {bottleInfo || EMPTY_LINE}
              </Text>
            )}
            {getElement(cardFooter)}
          </View>
          {loading && (
            <View style={styles.cover}>
              <ActivityIndicator />
            </View>
          )}
        </View>
      </View>
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  card: { gap: spacing.baseAndAHalf },
  choosing: { alignItems: 'center', flexDirection: 'row' },
  column: { gap: spacing.baseAndAHalf },
  besideBox: { flex: 1 },
  wine: { flexDirection: 'row', gap: spacing.baseAndAHalf },
  image: { height: 80, width: 60 },
  texts: { alignItems: 'flex-start', flex: 1, gap: spacing.smaller },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  title: { flexShrink: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: colors.white,
    justifyContent: 'center',
  },
}));
