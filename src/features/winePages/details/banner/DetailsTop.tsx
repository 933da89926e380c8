import { useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';

import type { Wine, WineValuations } from '@/api/records/wine';
import { testWineDetailsTop, testWineDetailsTopName } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { CopiableText } from '@/design-system/clipboard/CopiableText';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';
import { BottleVintageInput } from '@/widgets/bottles/fields/BottleVintageInput';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';

import { useSearchMapping } from '../../confirmation/useSearchMapping';
import { useReviewsCard } from '../../reviews/useReviewsCard';
import { CommunityScore } from './CommunityScore';
import { Highlight } from './Highlight';
import { LabelPictures } from './LabelPictures';
import { useDetailsTop, type WineWindows } from './useDetailsTop';

/** With less width, name and origin wrap below the label. Scales with the system's font size. */
const MIN_DETAILS_WIDTH = 140;
/** Twice the width still fits the smallest phones. */
const MAX_WIDTH_SCALE = 2;

type DetailsTopProps = WineWindows & {
  wine: Wine;
  drinkDatesLoading: boolean;
  valuations: WineValuations | null;
  valuationsLoading: boolean;
  /** Reports the position of the wine's name, which moves into the header when it scrolls out of view. */
  onWineNameLayout: (event: LayoutChangeEvent) => void;
};

export function DetailsTop({
  wine,
  drinkDatesLoading,
  valuationsLoading,
  onWineNameLayout,
  ...known
}: DetailsTopProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { fontScale } = useWindowDimensions();
  const minWidth = MIN_DETAILS_WIDTH * Math.min(fontScale, MAX_WIDTH_SCALE);
  const { memberReviewCount } = useReviewsCard();
  const top = useDetailsTop({ ...known, wine });
  useSearchMapping(wine);

  return (
    <Card style={styles.card} testID={testWineDetailsTop}>
      <View style={styles.identity}>
        <LabelPictures images={top.LabelImages} isConsumed={top.userHasConsumed} onPress={top.onPressPhotoGallery} />
        <View style={[styles.details, { minWidth }]}>
          <View style={styles.vintageAndScore}>
            <BottleVintageInput
              iconName="CaretDownBold"
              iconSize={14}
              onVintageSelected={({ iWine }) => top.onPressWine(iWine)}
              pressableStyle={styles.vintage}
              selectedTextStyle={styles.vintageText}
              shouldAlwaysFetch={false}
              showTitle={false}
              value={wine}
            />
            <CommunityScore reviewCount={memberReviewCount} score={top.score} />
          </View>
          <View style={styles.title}>
            <CopiableText>
              <Text
                accessibilityRole="header"
                color={theme.colors.gray[900]}
                onLayout={onWineNameLayout}
                testID={testWineDetailsTopName}
                variant="headlineMedium"
              >
                {wine.Wine}
              </Text>
            </CopiableText>
            <View style={styles.origin}>
              <WineColorVarietal Color={wine.Color} Varietal={wine.Varietal} />
              <WineLocationInfo
                Appellation={wine.Appellation}
                Country={wine.Country}
                Region={wine.Region}
                SubRegion={wine.SubRegion}
              />
            </View>
          </View>
        </View>
      </View>
      <View style={styles.highlights}>
        <Highlight
          icon="ClockCountdown"
          loading={drinkDatesLoading}
          onPress={top.onPressDrinkingWindow}
          text={top.drinkingWindowPrimary}
          textSecondary={top.drinkingWindowSecondary}
        />
        <Highlight
          icon="ChartLineUp"
          loading={valuationsLoading && !known.valuations}
          onPress={top.onPressValue}
          showPriceOnly={top.showPriceOnly}
          text={top.pricePrimary}
          textSecondary={top.priceSecondary}
        />
      </View>
    </Card>
  );
}

const isTablet = getIsTabletDevice();

const getStyles = themed(({ colors, fonts, roundness, spacing }) => ({
  card: { gap: spacing.large, ...(isTablet ? { marginTop: spacing.base } : { borderTopWidth: 0 }) },
  identity: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.large },
  details: { flex: 1, gap: spacing.base },
  vintageAndScore: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.base,
    justifyContent: 'space-between',
  },
  vintage: {
    alignSelf: 'flex-start',
    borderColor: colors.gray[200],
    gap: spacing.smaller,
    height: 'auto',
    minHeight: 36,
    paddingHorizontal: spacing.base,
  },
  vintageText: { ...fonts.headlineSmall, lineHeight: 20 },
  title: { gap: spacing.base },
  origin: { gap: spacing.smaller },
  highlights: {
    backgroundColor: colors.gray[50],
    borderColor: colors.gray[200],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.base,
    paddingHorizontal: spacing.baseAndAHalf,
    paddingVertical: spacing.large,
  },
}));
