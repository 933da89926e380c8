import { useIntl } from 'react-intl';

import { checkIfIsNotMyBottleConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { defineMessages } from '@/utils/defineMessages';
import type { WineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';

import { WineOfBottles } from './WineOfBottles';

const messages = defineMessages({ consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' } });

type WineOfConsumedProps = { iWine: number; card: WineCardFields; bottles: readonly (Bottle | CellarBottle)[] };

/** Wine card for consumed bottles. Omits their number if they were never the member's. */
export function WineOfConsumed({ iWine, card, bottles }: WineOfConsumedProps) {
  const { formatMessage } = useIntl();
  if (checkIfIsNotMyBottleConsumptionType(bottles[0] ?? {})) {
    return <WineOfForm card={card} iWine={iWine} pressable />;
  }
  return <WineOfBottles bottles={bottles} card={card} state={formatMessage(messages.consumed)} />;
}
