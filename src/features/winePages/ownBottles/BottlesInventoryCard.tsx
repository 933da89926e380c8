import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { windowLayout } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { Spacing } from '@/design-system/theme/spacing';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { getIsTabletDevice } from '@/platform/deviceType';
import { selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import type { BottleGroup } from '@/store/collection/model/bottles/bottleLines';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { compareLaterDayFirst } from '@/utils/isoDates';
import { useBottlesDataForWine } from '@/widgets/bottles/useBottlesDataForWine';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';

import { GroupedBottlesItem } from './GroupedBottlesItem';

const messages = defineMessages({ title: { defaultMessage: 'Your Bottles', id: 'RsOzf3LM' } });

const TILES = [
  { state: BottleState.PENDING, title: bottleListMessages.pending },
  { state: BottleState.IN_MY_CELLAR, title: bottleListMessages.inStock },
  { state: BottleState.CONSUMED, title: bottleListMessages.consumed },
];

const TILE_FONT_SCALE = 1.5;
/** Of the longest title, at normal text size. Three tiles fit side by side on the smallest phones. */
const TITLE_WIDTH = getIsTabletDevice() ? 72 : 62;
const TILE_PADDING = windowLayout.isSmallDevice ? Spacing.small : Spacing.baseAndAHalf;
/** Padding, borders, icon and the gap before it. */
const SPACE_BESIDE_TITLE = 2 * TILE_PADDING + 4 + scaleIconSize(12);

type BottlesInventoryCollectionCardProps = { title: string; value: number; onPress: () => void };

function BottlesInventoryCollectionCard({ title, value, onPress }: BottlesInventoryCollectionCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { fontScale } = useWindowDimensions();
  return (
    <DebouncedPressable
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      style={[styles.tile, { minWidth: TITLE_WIDTH * Math.min(fontScale, TILE_FONT_SCALE) + SPACE_BESIDE_TITLE }]}
    >
      <Text variant="button">{value}</Text>
      <View style={styles.tileTitle}>
        <Text
          color={theme.colors.gray[700]}
          maxFontSizeMultiplier={TILE_FONT_SCALE}
          style={styles.tileText}
          variant="bodySmall"
        >
          {title}
        </Text>
        <QuorvelIcon name="CaretRight" size={12} />
      </View>
    </DebouncedPressable>
  );
}

/** Undated purchases come first. */
const sortPendingLines = (lines: readonly BottleGroup[]) => [
  ...lines.filter(({ purchaseDate }) => !purchaseDate),
  ...lines
    .filter(({ purchaseDate }) => purchaseDate)
    .sort((a, b) => compareLaterDayFirst(a.purchaseDate, b.purchaseDate)),
];

/** Doesn't load the bottles: the wine's page does. */
export function BottlesInventoryCard({ wine: { iWine } }: { wine: Wine }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const bottles = useAppSelector((state) => selectBottlesByWineId(state, iWine));
  const { pending, cellarStock } = useBottlesDataForWine(bottles);
  if (!bottles.length) return null;

  const openBottles = () => openRoute(ROUTES.MY_BOTTLES, { wineId: String(iWine), flow: 'edit' });
  return (
    <Card>
      <DebouncedPressable accessibilityRole="link" onPress={openBottles}>
        <CardTitle icon="CaretRightBold" title={formatMessage(messages.title)} />
      </DebouncedPressable>
      <View style={styles.tiles}>
        {TILES.map(({ state, title }) => (
          <BottlesInventoryCollectionCard
            key={state}
            onPress={openBottles}
            title={formatMessage(title)}
            value={bottles.filter((bottle) => bottle.BottleState === state).length}
          />
        ))}
      </View>
      {[...sortPendingLines(pending), ...cellarStock].map((line, index) => (
        <View key={line.bottleIds[0]} style={index > 0 && styles.rule}>
          <GroupedBottlesItem groupedBottles={line} />
        </View>
      ))}
    </Card>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base, marginBottom: spacing.smaller },
  tile: {
    borderColor: colors.gray[200],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flex: 1,
    gap: spacing.smaller,
    paddingHorizontal: TILE_PADDING,
    paddingVertical: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[200] },
  tileTitle: { alignItems: 'center', flexDirection: 'row', gap: spacing.smallest, justifyContent: 'space-between' },
  tileText: { flexShrink: 1 },
  rule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
}));
