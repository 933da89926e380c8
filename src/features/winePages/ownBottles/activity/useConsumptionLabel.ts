import { useIntl, type MessageDescriptor } from 'react-intl';

import { ConsumptionTypeKey } from '@/constants/bottles';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  drank: { defaultMessage: 'drank this {typeLabel}', id: 'RolrvpIR' },
  drankFromCellar: { defaultMessage: 'drank this {typeLabel} from your cellar', id: 'H3l9M7jh' },
  gifted: { defaultMessage: 'gifted this {typeLabel}', id: 'rXhtSBoM' },
  sold: { defaultMessage: 'sold or traded this {typeLabel}', id: 'SSJqRjDO' },
  spoiled: { defaultMessage: 'marked this {typeLabel} as spoiled', id: 'ADUk9A7j' },
  tasted: { defaultMessage: 'had a taste', id: 'XP/mWnLE' },
  broke: { defaultMessage: 'marked this {typeLabel} dropped or broke', id: 'Q0smguOW' },
  missing: { defaultMessage: 'marked this {typeLabel} as missing', id: 'S0yJgoMw' },
  family: { defaultMessage: 'marked this {typeLabel} as consumed by family', id: 'NVcUr6hv' },
  drankAtFriend: { defaultMessage: "drank this {typeLabel} from a friend's cellar", id: 'M9occD2J' },
  cooking: { defaultMessage: 'used this {typeLabel} for cooking', id: 'sW1iBSpL' },
  broughtToTasting: { defaultMessage: 'brought this {typeLabel} to a tasting', id: 'ZYJtbSL6' },
});

const CONSUMPTIONS: Partial<Record<number, MessageDescriptor>> = {
  [ConsumptionTypeKey.DELETE_BOTTLE]: messages.drank,
  [ConsumptionTypeKey.DRANK_FROM_CELLAR]: messages.drankFromCellar,
  [ConsumptionTypeKey.GAVE_AS_GIFT]: messages.gifted,
  [ConsumptionTypeKey.RESTAURANT_PURCHASE]: messages.drank,
  [ConsumptionTypeKey.SOLD_OR_TRADED]: messages.sold,
  [ConsumptionTypeKey.SPOILED_AND_RETURNED]: messages.spoiled,
  [ConsumptionTypeKey.HAD_A_TASTE]: messages.tasted,
  [ConsumptionTypeKey.DROPPED_OR_BROKE]: messages.broke,
  [ConsumptionTypeKey.SPOILED_NOT_RETURNED]: messages.spoiled,
  [ConsumptionTypeKey.MISSING_OR_DRANK]: messages.missing,
  [ConsumptionTypeKey.DONATED]: messages.gifted,
  [ConsumptionTypeKey.CONSUMED_BY_FAMILY]: messages.family,
  [ConsumptionTypeKey.DRANK_FROM_FRIENDS_CELLAR]: messages.drankAtFriend,
  [ConsumptionTypeKey.USED_FOR_COOKING]: messages.cooking,
  [ConsumptionTypeKey.BROUGHT_TO_TASTING]: messages.broughtToTasting,
} satisfies Record<ConsumptionTypeKey, MessageDescriptor>;

/** By the wine's type. Any other type is called wine. */
const TYPE_LABELS = new Map([
  ['Beer', 'beer'],
  ['Cider', 'cider'],
  ['Cider-Sparkling', 'cider'],
  ['Cider-Sweet/Dessert', 'cider'],
  ['Malt', 'spirit'],
  ['Malt (Grain)', 'spirit'],
  ['Corn (Grain)', 'spirit'],
  ['Grain', 'spirit'],
  ['Spirits', 'spirit'],
  ['Sake', 'sake'],
]);

/** What happened to a bottle, continuing the member's name: "gifted this sake". */
export function useConsumptionLabel({ type = '' }: { type?: string }) {
  const { formatMessage } = useIntl();
  const typeLabel = TYPE_LABELS.get(type) ?? 'wine';
  return (iConsumptionType = -1) => formatMessage(CONSUMPTIONS[iConsumptionType] ?? messages.drank, { typeLabel });
}
