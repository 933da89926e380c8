import { FormattedMessage } from 'react-intl';
import { View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';
import { defineMessages } from '@/utils/defineMessages';

import { WineImage } from '../identity/WineImage';
import { ScoreBadge } from '../score/ScoreBadge';
import { useBottleDataText, type BottleTextFields } from '../texts/bottleTexts';
import type { WineCardFields } from './getWineCardFields';
import { getWineTitle } from './getWineTitle';
import { WaitingCard } from './WaitingCard';
import { WineTraits } from './WineTraits';

const messages = defineMessages({
  reviews: { id: '+f7n+GDo', defaultMessage: '{count, number} {count, plural, one {Review} other {Reviews}}' },
});

type WineFields = WineCardFields & {
  /** Community score. */
  wineScore?: number | string;
  showScoreBadge?: boolean;
  onWineNameLayout?: (event: LayoutChangeEvent) => void;
};

/** With `bottleState` the card describes one bottle of the wine. */
type BottleFields = Omit<BottleTextFields, 'size'> & { bottleSize?: string };

type WineContextCardProps = WineFields &
  BottleFields & {
    imageSize?: 'sm' | 'md';
    onPress?: () => void;
    onLayout?: (event: LayoutChangeEvent) => void;
    containerStyle?: StyleProp<ViewStyle>;
  };

export function WineContextCard({
  imageUri,
  imageSize = 'sm',
  onPress,
  onLayout,
  containerStyle,
  loadState,
  ...fields
}: WineContextCardProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <Card onLayout={onLayout} onPress={onPress} opacityEffect={false} style={[styles.card, containerStyle]}>
      {loadState ? (
        <WaitingCard {...loadState} height={styles[imageSize].height} />
      ) : (
        <>
          <WineImage style={styles[imageSize]} uri={imageUri} />
          <View style={styles.column}>
            <WineContext {...fields} />
          </View>
        </>
      )}
      {onPress && <QuorvelIcon name="CaretRight" size={16} style={styles.caret} />}
    </Card>
  );
}

function WineContext({ wineName, vintage, onWineNameLayout, bottleSize, ...rest }: WineFields & BottleFields) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const bottleData = useBottleDataText({ ...rest, size: bottleSize });
  const { reviewCount } = rest;
  return (
    <View style={styles.texts}>
      <Text color={gray[900]} numberOfLines={2} onLayout={onWineNameLayout} variant="headlineXS">
        {getWineTitle(wineName, vintage)}
      </Text>
      <View style={styles.details}>
        {!!bottleData && (
          <Text color={gray[500]} numberOfLines={1} variant="bodySmall">
            {bottleData}
          </Text>
        )}
        <WineTraits {...rest} />
        {rest.showScoreBadge && (
          <ScoreBadge
            qvBadge
            score={rest.wineScore}
            textStyle={styles.scoreText}
            textVariant="headlineXS"
            variant="community"
            viewStyle={styles.score}
          />
        )}
        {!!reviewCount && (
          <Text color={gray[500]} variant="bodySmall">
            <FormattedMessage {...messages.reviews} values={{ count: reviewCount }} />
          </Text>
        )}
      </View>
    </View>
  );
}

const isTablet = getIsTabletDevice();

const getStyles = themed(({ spacing }) => ({
  card: {
    borderTopWidth: 0,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingLeft: isTablet ? spacing.larger : spacing.large,
    paddingRight: isTablet ? spacing.large : spacing.baseAndAHalf,
    paddingVertical: spacing.large,
  },
  sm: { height: 60, width: 45 },
  md: { height: 68, width: 50 },
  column: { flex: 1 },
  caret: { alignSelf: 'center' },
  texts: { gap: spacing.smaller, paddingRight: spacing.base },
  details: {
    alignItems: 'center',
    columnGap: spacing.base,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.base,
  },
  score: { paddingHorizontal: spacing.smaller },
  scoreText: { fontSize: 12, lineHeight: 16 },
}));
