import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { ProReview } from '@/api/records/wine';
import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { Image } from '@/design-system/avatars/Image';
import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { SUBSCRIPTION_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';
import { cutToDay } from '@/utils/isoDates';
import { BBCodeText } from '@/widgets/members/texts/BBCodeText';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';
import { formatCardDate } from '@/widgets/wine/socialCards/formatCardDate';

import { getImageForPartner } from './getImageForPartner';

const messages = defineMessages({
  noDate: { defaultMessage: 'n/a', id: 'pFZfPaYq' },
  subscribe: { defaultMessage: 'Subscribe', id: 'gczcC5Le' },
  seeMore: { defaultMessage: 'See more on {partnerLink}', id: 'Y1YzOtYA' },
});

/** Sent by the service instead of a text that the member hasn't subscribed to. */
const WITHHELD = 'Subscribe to see review text.';

const LOGO_SIZE = 32;

export function ProReviewCard({ review }: { review: ProReview }) {
  const { DisplayScore, ProPublication, ReviewText, ReviewURL, Reviewer, SortDate } = review;
  const theme = useCustomTheme();
  const { khaki, primary } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();

  const isWithheld = ReviewText === WITHHELD;
  const target = isWithheld ? SUBSCRIPTION_URL : ReviewURL;

  return (
    <Card style={styles.card} testID="pro-review">
      <View style={styles.heading}>
        <View style={styles.logoColumn}>
          <Image source={getImageForPartner(ProPublication)} style={styles.logo} />
        </View>
        <View style={styles.author}>
          {Reviewer ? (
            <>
              <Text color={khaki[900]} weight="bold">
                {Reviewer}
              </Text>
              <Text color={khaki[900]} variant="bodySmall">
                {ProPublication}
              </Text>
            </>
          ) : (
            <Text color={khaki[900]} weight="bold">
              {ProPublication} <QuorvelIcon color={khaki[900]} name="Medal" size={12} />
            </Text>
          )}
          <Text color={khaki[700]} variant="bodySmall">
            {formatCardDate(cutToDay(SortDate)) || formatMessage(messages.noDate)}
          </Text>
        </View>
        <ScoreBadge icon="Medal" score={DisplayScore} textVariant="headlineXS" variant="pro" />
      </View>
      {!!ReviewText && (
        <View style={[styles.text, isWithheld && styles.withheld]}>
          <BBCodeText color={khaki[900]} variant={isWithheld ? 'bodySmall' : 'bodyMedium'}>
            {ReviewText}
          </BBCodeText>
        </View>
      )}
      {!!target && (
        <DebouncedPressable onPress={() => void openUrl(target)} opacityEffect={false} style={styles.link}>
          <Text color={primary} style={styles.label} weight="medium">
            {isWithheld
              ? formatMessage(messages.subscribe)
              : formatMessage(messages.seeMore, { partnerLink: ProPublication })}
          </Text>
        </DebouncedPressable>
      )}
    </Card>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  card: { backgroundColor: colors.khaki[50], borderBottomWidth: 0, borderTopWidth: 0, gap: 0 },
  heading: { alignItems: 'flex-start', flexDirection: 'row' },
  logoColumn: { width: 40 },
  logo: { borderRadius: MAX_BORDER_RADIUS, height: LOGO_SIZE, width: LOGO_SIZE },
  author: { flex: 1, gap: spacing.smallest, marginRight: spacing.base },
  text: { marginTop: 20 },
  withheld: {
    alignSelf: 'flex-start',
    backgroundColor: colors.khaki[200],
    borderRadius: roundness,
    paddingHorizontal: spacing.baseAndAHalf,
    paddingVertical: spacing.base,
  },
  link: {
    alignItems: 'center',
    borderColor: colors.khaki[300],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
    marginTop: spacing.large,
    minHeight: 44,
    padding: spacing.base,
    width: '100%',
  },
  label: { textAlign: 'center' },
}));
