import { useIntl } from 'react-intl';

import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';
import type { ConsumeBottleQueueItem } from '@/store/actionQueue/queueItems';
import { selectCellarBottlesByWineId } from '@/store/collection/cellarSelectors';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { useAppSelector } from '@/store/store';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';
import { useDateString } from '@/widgets/wine/texts/wineStrings';

export function useConsumeBottleBottleInfo({ item }: { item: ConsumeBottleQueueItem }) {
  const { formatMessage } = useIntl();
  const bottles = useAppSelector((state) => selectCellarBottlesByWineId(state, item.iWine));
  const { ShortType } = getConsumptionTypeForKey(item.consumptionType) ?? {};
  const consumption = useDateString(toDayText(item.consumptionDate), ShortType);

  const counts = new Map<string, number>();
  for (const { iBottle, size = '' } of bottles) {
    if (item.iBottles.includes(iBottle)) counts.set(size, (counts.get(size) ?? 0) + 1);
  }
  const sizes = [...counts].map(([size, count]) =>
    withoutUnknownSize(formatMessage(wineStringMessages.quantityAndSizes, { count, size })),
  );
  return { bottleInfo: [sizes.join(','), consumption].filter(Boolean).join(' · ') };
}
