import { useIntl, type MessageDescriptor } from 'react-intl';

import { BottleState, isConsumedBottle } from '@/constants/bottles';
import { internationalizeDate } from '@/localisation/internationalizeDate';
import { readLocation } from '@/store/collection/model/bottleForms/commonValues';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';

import { BottleCard } from '../BottleCard';
import { detailsMessages } from '../detailsMessages';
import { useFormatCost } from '../useFormatCost';
import { constructStringFromValues } from './constructStringFromValues';

const messages = defineMessages({ removalType: { defaultMessage: 'Removal Type', id: 'oVIo4u95' } });

const STATE_TEXTS: Record<number, MessageDescriptor> = {
  [BottleState.IN_MY_CELLAR]: bottleListMessages.inMyCellar,
  [BottleState.PENDING]: bottleListMessages.pending,
  [BottleState.CONSUMED]: bottleListMessages.consumed,
};

/** Each row lists the values of all bottles. */
export function BottleCards({ bottles }: { bottles: readonly Bottle[] }) {
  const { formatMessage } = useIntl();
  const locale = useAppSelector(selectLocale);
  const formatCost = useFormatCost();
  const [first] = bottles;
  const stateText = first && STATE_TEXTS[first.BottleState];

  const list = (field: keyof Bottle, joinString?: string) =>
    constructStringFromValues({ values: bottles.map((bottle) => bottle[field]), joinString });
  const listDays = (field: 'ConsumptionDate' | 'PurchaseDate') =>
    constructStringFromValues({
      values: bottles.map((bottle) => parseCalendarDay(bottle[field])),
      formatFn: (day) => internationalizeDate(day, {}, locale),
    });

  return (
    <>
      {isConsumedBottle(first) && (
        <BottleCard
          rows={[
            [messages.removalType, list('ConsumptionType')],
            [formMessages.consumptionDateLabel, listDays('ConsumptionDate')],
            [formMessages.consumptionNoteLabel, list('ConsumptionNote', '\n')],
          ]}
          title={formMessages.consumptionInformation}
        />
      )}
      <BottleCard
        rows={[
          [detailsMessages.bottleIdLabel, list('Barcode')],
          [detailsMessages.bottleSizeLabel, list('Size')],
          [
            formMessages.locationLabel,
            constructStringFromValues({ values: bottles.map(({ Location }) => readLocation(Location)) }),
          ],
          [formMessages.binLabel, list('Bin')],
          [detailsMessages.statusLabel, stateText ? formatMessage(stateText) : ''],
          [formMessages.bottleNoteLabel, list('BottleNote', '\n')],
        ]}
        title={formMessages.bottleInformation}
      />
      <BottleCard
        rows={[
          [detailsMessages.storeLabel, list('StoreName')],
          [formMessages.purchaseDateLabel, listDays('PurchaseDate')],
          [detailsMessages.costLabel, constructStringFromValues({ values: bottles.map(formatCost) })],
          [formMessages.purchaseNoteLabel, list('PurchaseNote', '\n')],
        ]}
        title={formMessages.purchaseInformation}
      />
    </>
  );
}
