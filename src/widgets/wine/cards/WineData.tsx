import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Badge } from '@/design-system/avatars/Badge';
import { Card } from '@/design-system/cards/Card';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { Text } from '@/design-system/text/Text';
import { useMaxLines } from '@/design-system/text/useMaxLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { WineImage } from '../identity/WineImage';
import { isScored } from '../score/getScoreText';
import { ScoreBadge } from '../score/ScoreBadge';
import type { WineCardFields } from './getWineCardFields';
import { getWineTitle } from './getWineTitle';
import { useOpenWine } from './useOpenWine';
import { WaitingCard } from './WaitingCard';
import { WineTraits } from './WineTraits';

const messages = defineMessages({
  reviews: { id: 'HMDzeqHm', defaultMessage: 'REVIEWS' },
});

type WineDataProps = WineCardFields & {
  iWine?: number;
  /** The wine's whole origin as one text. */
  locale?: string;
  /** Community score. */
  score?: number | string;
  /** Number of bottles. */
  quantity?: number;
  fullwidth?: boolean;
  /** A press opens the details of the wine. */
  pressable?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The compact card of a wine in lists and above forms. */
export function WineData({ iWine, fullwidth, pressable = false, style, loadState, ...wine }: WineDataProps) {
  const styles = getStyles(useCustomTheme());
  const openWine = useOpenWine(iWine);
  const { imageUri, quantity = 0 } = wine;
  return (
    <Card
      isResponsive={fullwidth}
      onPress={pressable && !loadState ? openWine : undefined}
      style={[cardStyles.collectionCardPadding, styles.card, style]}
    >
      {loadState ? (
        <WaitingCard {...loadState} height={styles.image.height} />
      ) : (
        <>
          <View>
            <WineImage style={styles.image} uri={imageUri} />
            {quantity > 1 && <Badge style={styles.quantity}>{String(quantity)}</Badge>}
          </View>
          <View style={styles.column}>
            <WineTexts {...wine} />
          </View>
        </>
      )}
    </Card>
  );
}

type WineTextsProps = Omit<WineDataProps, 'iWine' | 'fullwidth' | 'pressable' | 'style' | 'loadState'>;

function WineTexts({ wineName, vintage, score, reviewCount, locale, ...wine }: WineTextsProps) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage, formatNumber } = useIntl();
  const numberOfLines = useMaxLines();
  const reviews = typeof reviewCount === 'number' && `${formatNumber(reviewCount)} ${formatMessage(messages.reviews)}`;
  return (
    <>
      {(isScored(score) || !!reviews) && (
        <View style={styles.scoreRow}>
          {isScored(score) && <ScoreBadge score={score} variant="community" />}
          {!!reviews && (
            <Text color={gray[500]} variant="bodyXS" weight="semibold">
              {reviews}
            </Text>
          )}
        </View>
      )}
      <View style={styles.texts}>
        <Text color={gray[900]} numberOfLines={numberOfLines} variant="titleSmall">
          {getWineTitle(wineName, vintage)}
        </Text>
        <WineTraits {...wine} />
        {!!locale && (
          <Text color={gray[500]} ellipsizeMode="tail" numberOfLines={2} variant="bodySmall" weight="medium">
            {locale}
          </Text>
        )}
      </View>
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  card: { alignItems: 'flex-start', flexDirection: 'row', gap: spacing.baseAndAHalf },
  image: { height: 96, width: 72 },
  quantity: { position: 'absolute', right: -spacing.base, top: -spacing.base },
  column: { flex: 1 },
  scoreRow: { alignItems: 'center', flexDirection: 'row', gap: spacing.base, marginBottom: spacing.smaller },
  texts: { gap: spacing.smaller, paddingRight: spacing.smaller },
}));
