import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View, type ViewProps } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testAddBotlesButton, testConsumeBottlesButton, testWineDetailsTop } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { StackedButton } from '@/design-system/dialogs/StackedButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { mapWineResponseProScores } from '@/store/wines/model/mapWineResponseProScores';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { ProScoresText } from '@/widgets/wine/score/ProScoresText';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';
import { getWineLocationValues } from '@/widgets/wine/texts/getWineLocationValues';
import { useReviewCountString } from '@/widgets/wine/texts/wineStrings';

import { useBottleButtons } from '../actions/useBottleButtons';
import { useOffers } from '../actions/useOffers';
import { useOpenGallery } from '../actions/useOpenGallery';
import { useTrackWinePress } from '../actions/useTrackWinePress';
import { useSearchMapping } from '../confirmation/useSearchMapping';
import { LabelPictures } from '../details/banner/LabelPictures';

const messages = defineMessages({
  review: { defaultMessage: 'Review', id: 'R+J5oxt1' },
  shop: { defaultMessage: 'Shop', id: 'Dxd1uBwh' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
});

/** Labels of the buttons for screen readers. */
const LABELS = { review: 'review wine', shop: 'shop wine' };

function Scores({ wine }: { wine: Wine }) {
  const styles = getStyles(useCustomTheme());
  const { CScore = 'N/A', PScore, CNotes } = wine.ScoreSummary ?? {};
  const reviewCount = useReviewCountString(CNotes, true);
  return (
    <View style={styles.scores}>
      <View style={styles.badges}>
        {!!Number(PScore) && <ScoreBadge score={PScore} variant="my" />}
        <ScoreBadge score={CScore} variant="community" />
        {!!reviewCount && <Text variant="bodySmall">{reviewCount}</Text>}
      </View>
      <ProScoresText scores={mapWineResponseProScores(wine.ProScoreSummary)} style={styles.proScores} />
    </View>
  );
}

function ReviewAndShop({ iWine }: { iWine: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const trackPress = useTrackWinePress();
  const openOffers = useOffers();
  const [isShopping, setIsShopping] = useState(false);

  const review = () => {
    trackPress(EVENTS.PRESS_REVIEW, 'Review', ENTITY.REVIEW);
    openRoute(ROUTES.ADD_TASTING_NOTE, { wineId: String(iWine) });
  };
  const shop = async () => {
    setIsShopping(true);
    try {
      await openOffers(iWine);
    } catch (error) {
      console.warn('Offers not loaded', describeError(error));
    }
    setIsShopping(false);
  };

  return (
    <FlexRow style={styles.stackedButtons}>
      <StackedButton
        accessibilityLabel={LABELS.review}
        icon="ChatText"
        label={formatMessage(messages.review)}
        onPress={review}
        style={styles.stackedButton}
      />
      <StackedButton
        accessibilityLabel={LABELS.shop}
        accessibilityRole="link"
        icon="ShoppingCart"
        isLoading={isShopping}
        label={formatMessage(messages.shop)}
        onPress={() => void shop()}
        style={styles.stackedButton}
      />
    </FlexRow>
  );
}

type DetailsTopProps = Pick<ViewProps, 'onLayout'> & { wine: Wine };

/** Header of the tabbed wine page. */
export function DetailsTop({ wine, onLayout }: DetailsTopProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const openGallery = useOpenGallery(wine);
  const { fontScale } = useWindowDimensions();
  const { consumeLoading, onConsumePress, onAddPress } = useBottleButtons(wine.iWine);
  useSearchMapping(wine);

  const buttonStyle = [styles.button, { width: BUTTON_WIDTH * fontScale }];
  const place = getWineLocationValues(wine, 2).join(' > ');

  return (
    <View onLayout={onLayout} style={styles.top} testID={testWineDetailsTop}>
      <View style={[styles.content, useColumnInset()]}>
        <View style={styles.labelAndScores}>
          <LabelPictures
            images={wine.LabelImages ?? []}
            isConsumed={!!wine.MyHoldings?.Summary?.Consumed}
            onPress={openGallery}
            size="small"
          />
          <View style={styles.besideLabel}>
            <Scores wine={wine} />
            <ReviewAndShop iWine={wine.iWine} />
          </View>
        </View>
        <View style={styles.identity}>
          {!!place && (
            <Text color={theme.colors.gray[500]} variant="bodySmall">
              {place}
            </Text>
          )}
          <Text accessibilityRole="header" variant="headlineLarge">
            {getWineTitle(wine.Wine, wine.Vintage)}
          </Text>
          <WineColorVarietal Color={wine.Color} Varietal={wine.Varietal} />
        </View>
        <FlexRow style={styles.buttons}>
          <Button
            label={formatMessage(messages.consume)}
            loading={consumeLoading}
            onPress={onConsumePress}
            size="md"
            style={buttonStyle}
            testID={testConsumeBottlesButton}
          />
          <Button
            label={formatMessage(messages.addBottles)}
            mode="outlined"
            onPress={onAddPress}
            size="md"
            style={buttonStyle}
            testID={testAddBotlesButton}
          />
        </FlexRow>
      </View>
    </View>
  );
}

/** Fits two side by side next to the label on all but the smallest phones. */
const STACKED_BUTTON_WIDTH = 100;
const BUTTON_WIDTH = 130;

const getStyles = themed(({ colors, spacing }) => ({
  top: { backgroundColor: colors.white },
  content: { gap: spacing.large, padding: spacing.large },
  labelAndScores: { flexDirection: 'row', gap: spacing.large },
  besideLabel: { flex: 1, gap: spacing.baseAndAHalf, justifyContent: 'space-between' },
  scores: { alignItems: 'flex-end', gap: spacing.smaller },
  badges: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.base,
    justifyContent: 'flex-end',
  },
  proScores: { textAlign: 'right' },
  stackedButtons: { flexWrap: 'wrap', gap: spacing.base },
  stackedButton: { alignItems: 'center', flexBasis: STACKED_BUTTON_WIDTH, flexGrow: 1 },
  identity: { gap: spacing.smaller },
  buttons: { flexWrap: 'wrap', gap: spacing.base },
  button: { flexGrow: 1 },
}));
