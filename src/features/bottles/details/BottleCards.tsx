import { useIntl, type MessageDescriptor } from 'react-intl';

import { BottleState, isConsumedBottle } from '@/constants/bottles';
import { internationalizeDate } from '@/localisation/internationalizeDate';
import { readLocation } from '@/store/collection/model/bottleForms/commonValues';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { constructStringFromValues } from '@/utils/constructStringFromValues';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';

import { BottleCard } from '../BottleCard';
import { useFormatCost } from '../useFormatCost';

const messages = defineMessages({
  consumptionInfo: { defaultMessage: 'Consumption Information', id: 'GBhhNM1M' },
  consumptionTypeLabel: { defaultMessage: 'Removal Type', id: 'oVIo4u95' },
  consumptionDateLabel: { defaultMessage: 'Consumption Date', id: 'FdAe43UT' },
  consumptionNoteLabel: { defaultMessage: 'Private Consumption Note', id: 'LjRdyD61' },
  bottleInformation: { defaultMessage: 'Bottle Information', id: 'kx14aOwa' },
  bottleIdLabel: { defaultMessage: 'Bottle ID', id: 'MysTj3LQ' },
  bottleSizeLabel: { defaultMessage: 'Bottle Size', id: 'kNR4KL5D' },
  locationLabel: { defaultMessage: 'Location', id: 'rvirM238' },
  binLabel: { defaultMessage: 'Bin', id: 'rqozW/Wb' },
  statusLabel: { defaultMessage: 'Status', id: 'tzMNF3jW' },
  bottleNoteLabel: { defaultMessage: 'Bottle Note', id: 'GbggYVkd' },
  purchaseInformation: { defaultMessage: 'Purchase Information', id: '06v1hOjm' },
  storeLabel: { defaultMessage: 'Store', id: 'RTOlSmyZ' },
  purchaseDateLabel: { defaultMessage: 'Purchase Date', id: 'ElGd4s2S' },
  costLabel: { defaultMessage: 'Cost (per bottle)', id: 'ds2mg5qQ' },
  purchaseNoteLabel: { defaultMessage: 'Purchase Note', id: 'mF/+PXeL' },
});

const STATE_TEXTS: Record<number, MessageDescriptor> = {
  [BottleState.IN_MY_CELLAR]: bottleListMessages.inMyCellar,
  [BottleState.PENDING]: bottleListMessages.pending,
  [BottleState.CONSUMED]: bottleListMessages.consumed,
};

/** All that is known of one or more bottles. Each row names the values of all of them. */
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
            [messages.consumptionTypeLabel, list('ConsumptionType')],
            [messages.consumptionDateLabel, listDays('ConsumptionDate')],
            [messages.consumptionNoteLabel, list('ConsumptionNote', '\n')],
          ]}
          title={messages.consumptionInfo}
        />
      )}
      <BottleCard
        rows={[
          [messages.bottleIdLabel, list('Barcode')],
          [messages.bottleSizeLabel, list('Size')],
          [
            messages.locationLabel,
            constructStringFromValues({ values: bottles.map(({ Location }) => readLocation(Location)) }),
          ],
          [messages.binLabel, list('Bin')],
          [messages.statusLabel, stateText ? formatMessage(stateText) : ''],
          [messages.bottleNoteLabel, list('BottleNote', '\n')],
        ]}
        title={messages.bottleInformation}
      />
      <BottleCard
        rows={[
          [messages.storeLabel, list('StoreName')],
          [messages.purchaseDateLabel, listDays('PurchaseDate')],
          [messages.costLabel, constructStringFromValues({ values: bottles.map(formatCost) })],
          [messages.purchaseNoteLabel, list('PurchaseNote', '\n')],
        ]}
        title={messages.purchaseInformation}
      />
    </>
  );
}
