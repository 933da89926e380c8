import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { Text } from '@/design-system/text/Text';
import { useMaxLines } from '@/design-system/text/useMaxLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { defineMessages } from '@/utils/defineMessages';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WaitingCard } from '@/widgets/wine/cards/WaitingCard';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { useWine } from '@/widgets/wine/useWine';

import type { BottleSelection } from './bottleSelectionSummary';

const messages = defineMessages({
  amount: {
    defaultMessage: '{quantity, number} {quantity, plural, one {Bottle} other {Bottles}} ({size})',
    id: 'V5ZZPyfb',
  },
});

const ROW_HEIGHT = 85;

type BottleSelectionSummaryProps = {
  items: readonly BottleSelection[];
  style?: StyleProp<ViewStyle>;
};

export function BottleSelectionSummary({ items, style }: BottleSelectionSummaryProps) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  return (
    <Card opacityEffect={false} style={[styles.card, !isTabletLandscape && styles.edgeToEdge, style]}>
      <LongRows
        estimatedRowHeight={ROW_HEIGHT}
        renderRow={(item, index) => (
          // Keyed by index, because two items can be equal.
          <View key={index} style={index > 0 && styles.separated}>
            <BottleSelectionItem {...item} />
          </View>
        )}
        rows={items}
      />
    </Card>
  );
}

function BottleSelectionItem({ iWine, quantity, bottleSize }: BottleSelection) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const numberOfLines = useMaxLines();
  const { loadState, imageUri, wineName, vintage } = useWine({ iWine }).card;
  if (loadState) {
    return (
      <View style={styles.row}>
        <WaitingCard {...loadState} height={styles.image.height} isCentred />
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <WineImage style={styles.image} uri={imageUri} />
      <View style={styles.texts}>
        <Text numberOfLines={numberOfLines} variant="titleSmall">
          {getWineTitle(wineName, vintage)}
        </Text>
        <View style={styles.amount}>
          <QuorvelIcon name="CheckCircle" size={12} />
          <Text style={styles.shrinking} variant="bodySmall">
            {withoutUnknownSize(formatMessage(messages.amount, { quantity, size: bottleSize }))}
          </Text>
        </View>
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  card: { gap: 0, paddingVertical: 0 },
  edgeToEdge: { borderBottomWidth: 0, borderTopWidth: 0 },
  separated: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf, paddingVertical: spacing.baseAndAHalf },
  image: { height: 60, width: 45 },
  texts: { flex: 1, gap: spacing.smaller },
  amount: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  shrinking: { flexShrink: 1 },
}));
