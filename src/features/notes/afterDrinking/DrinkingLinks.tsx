import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { getConsumptionTypeDisplayForKey } from '@/constants/consumptionTypes';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { defineMessages } from '@/utils/defineMessages';
import { getPlainBBCode, parseBBCode } from '@/widgets/members/texts/parseBBCode';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';

const messages = defineMessages({
  consumptionNote: {
    id: 'JWmsmwAm',
    defaultMessage: '{hasNote, select, true {Edit} other {Add a}} Private Consumption Note',
  },
  editReview: { id: 'HLBOCOmd', defaultMessage: 'Edit Review' },
  addReview: { id: 'C5q6TJXf', defaultMessage: 'Add a Public Review' },
  details: {
    id: 'airgKOfE',
    defaultMessage: '{showUpdatedBottleDetails, select, true {Edit} other {Add}} Bottle Details',
  },
  count: { id: 'UEV5FkTZ', defaultMessage: '{count, plural, =1 {1 Bottle} other {# Bottles}}' },
});

type DrinkingLinksProps = {
  /** At least one. */
  bottles: readonly Bottle[];
  /** All bottles drunk, including those that aren't in the store. */
  bottleCount: number;
  review?: WineReview;
  hasDetails: boolean;
  onPressConsumptionNote: () => void;
  onPressReview: () => void;
  onPressDetails: () => void;
};

/** Links for adding a note, a review and details to bottles just drunk, each with its current content. */
export function DrinkingLinks({
  bottles,
  bottleCount,
  review,
  hasDetails,
  onPressConsumptionNote,
  onPressReview,
  onPressDetails,
}: DrinkingLinksProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const [{ ConsumptionNote, iConsumptionType } = {} as Partial<Bottle>] = bottles;

  const describeBottles = () => {
    const count = formatMessage(messages.count, { count: bottleCount });
    const sizes = [...new Set(bottles.map(({ Size }) => Size))].filter(Boolean).join(', ');
    const reason = getConsumptionTypeDisplayForKey(iConsumptionType || ConsumptionTypeKey.DRANK_FROM_FRIENDS_CELLAR);
    return [sizes ? `${count} (${sizes})` : count, reason].filter(Boolean).join(' • ');
  };

  return (
    <View>
      <LinkListItem
        description={ConsumptionNote}
        label={formatMessage(messages.consumptionNote, { hasNote: !!ConsumptionNote })}
        leftIcon={<QuorvelIcon name="NotePencil" size={24} />}
        onPress={onPressConsumptionNote}
      />
      <View style={styles.divider} />
      <LinkListItem
        description={getPlainBBCode(parseBBCode(review?.TastingNotes?.trim() ?? ''))}
        label={formatMessage(review ? messages.editReview : messages.addReview)}
        leftIcon={<QuorvelIcon name="ChatText" size={24} />}
        onPress={onPressReview}
        rightIcon={
          !!review?.Rating && (
            <FlexRow style={styles.score}>
              <ScoreBadge score={review.Rating} variant="my" />
              <QuorvelIcon name="CaretRight" size={18} />
            </FlexRow>
          )
        }
      />
      <View style={styles.divider} />
      <LinkListItem
        description={hasDetails ? describeBottles() : undefined}
        label={formatMessage(messages.details, { showUpdatedBottleDetails: hasDetails })}
        leftIcon={<QuorvelIcon name="TextAlignLeft" size={24} />}
        onPress={onPressDetails}
      />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  divider: { backgroundColor: colors.border, height: spacing.hairline },
  score: { gap: spacing.base, marginLeft: spacing.base },
}));
