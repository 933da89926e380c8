import { useIntl, type MessageDescriptor } from 'react-intl';

import type { WineReview } from '@/api/records/note';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';

import { roundScore } from '../../charts/filterWinesForChart';
import { getEntryDate, isConsumption, type ActivityEntry } from './activityEntries';

const messages = defineMessages({
  reviewedAndRated: { defaultMessage: 'You reviewed and rated this {score} pts on {date}', id: 'w9bpDu1S' },
  rated: { defaultMessage: 'You rated this {score} pts on {date}', id: 'MJgN2/xW' },
  reviewed: { defaultMessage: 'You reviewed this on {date}', id: 'eAU1hxif' },
  gifted: { defaultMessage: 'You gave this away as a gift on {date}', id: 'PL2dFiKx' },
  sold: { defaultMessage: 'You sold or traded this on {date}', id: 'tTCyC33F' },
  drankAtFriend: { defaultMessage: "You drank this from a friend's cellar on {date}", id: 'VJxyBjF9' },
  missing: { defaultMessage: 'You marked this as missing or broke on {date}', id: 'MR4yxWNt' },
  spoiled: { defaultMessage: 'You marked this as spoiled on {date}', id: 'jwHuFEVS' },
  tasted: { defaultMessage: 'You tasted this on {date}', id: 'O21KyxIB' },
  broughtToTasting: { defaultMessage: 'You brought this to a tasting on {date}', id: 'fHC0ktrs' },
  restaurant: { defaultMessage: 'You purchased this from a restaurant on {date}', id: 'mO8MdU3c' },
  cooking: { defaultMessage: 'You used this for cooking on {date}', id: 'pjElbyE8' },
  drankWithNote: { defaultMessage: 'You drank this and saved a note on {date}', id: 'scGak6Qe' },
  drank: { defaultMessage: 'You drank this on {date}', id: 'ePRpqDe5' },
});

const CONSUMPTIONS: Partial<Record<number, MessageDescriptor>> = {
  [ConsumptionTypeKey.DELETE_BOTTLE]: messages.drank,
  [ConsumptionTypeKey.DRANK_FROM_CELLAR]: messages.drank,
  [ConsumptionTypeKey.CONSUMED_BY_FAMILY]: messages.drank,
  [ConsumptionTypeKey.GAVE_AS_GIFT]: messages.gifted,
  [ConsumptionTypeKey.DONATED]: messages.gifted,
  [ConsumptionTypeKey.SOLD_OR_TRADED]: messages.sold,
  [ConsumptionTypeKey.DRANK_FROM_FRIENDS_CELLAR]: messages.drankAtFriend,
  [ConsumptionTypeKey.MISSING_OR_DRANK]: messages.missing,
  [ConsumptionTypeKey.DROPPED_OR_BROKE]: messages.missing,
  [ConsumptionTypeKey.SPOILED_AND_RETURNED]: messages.spoiled,
  [ConsumptionTypeKey.SPOILED_NOT_RETURNED]: messages.spoiled,
  [ConsumptionTypeKey.HAD_A_TASTE]: messages.tasted,
  [ConsumptionTypeKey.BROUGHT_TO_TASTING]: messages.broughtToTasting,
  [ConsumptionTypeKey.RESTAURANT_PURCHASE]: messages.restaurant,
  [ConsumptionTypeKey.USED_FOR_COOKING]: messages.cooking,
} satisfies Record<ConsumptionTypeKey, MessageDescriptor>;

function getConsumptionMessage({ iConsumptionType, ConsumptionNote }: Bottle) {
  if (iConsumptionType === ConsumptionTypeKey.DRANK_FROM_CELLAR && ConsumptionNote) return messages.drankWithNote;
  return CONSUMPTIONS[iConsumptionType ?? -1] ?? messages.drank;
}

function getNoteMessage({ TastingNotes }: WineReview, score?: number) {
  if (!score) return messages.reviewed;
  return TastingNotes ? messages.reviewedAndRated : messages.rated;
}

export type ActivityLine = { message: string; date: string };

/** Describes an activity in one sentence. Returns `undefined` for one without a date. */
export function useActivityLine() {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();

  return (entry: ActivityEntry): ActivityLine | undefined => {
    const date = getEntryDate(entry);
    const day = parseCalendarDay(date);
    if (!date || day === undefined) return undefined;

    const score = isConsumption(entry) ? undefined : roundScore(entry.Rating);
    const message = isConsumption(entry) ? getConsumptionMessage(entry) : getNoteMessage(entry, score);
    return { message: formatMessage(message, { date: formatLocaleDate(new Date(day).toISOString()), score }), date };
  };
}
