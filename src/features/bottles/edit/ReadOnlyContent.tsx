import { BottleState } from '@/constants/bottles';
import { NO_BIN_LABEL } from '@/constants/locations';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

import { BottleCard } from '../BottleCard';
import { detailsMessages } from '../detailsMessages';
import type { BottleDetailsLabelValues } from './useBottleDetailsLabelValues';

type ReadOnlyContentProps = { bottleState: BottleState; values: BottleDetailsLabelValues };

export function ReadOnlyContent({ bottleState, values }: ReadOnlyContentProps) {
  const hasPlace = bottleState !== BottleState.PENDING;
  return (
    <>
      {bottleState === BottleState.CONSUMED && (
        <BottleCard
          rows={[
            [detailsMessages.type, values.consumptionTypeLabel],
            [detailsMessages.date, values.consumptionDateLabel],
            [detailsMessages.consumptionNote, values.consumptionNoteLabel],
          ]}
          title={formMessages.consumptionInformation}
        />
      )}
      <BottleCard
        rows={[
          [detailsMessages.statusLabel, values.bottleStateLabel],
          [formMessages.locationLabel, hasPlace ? values.locationLabel : ''],
          [formMessages.binLabel, hasPlace ? values.binLabel || NO_BIN_LABEL : ''],
        ]}
        title={detailsMessages.storageInformation}
      />
      <BottleCard
        rows={[
          [detailsMessages.bottleSizeLabel, values.bottleSizeLabel],
          [detailsMessages.bottleIdLabel, values.iBottleLabel],
          [formMessages.bottleNoteLabel, values.bottleNoteLabel],
        ]}
        title={formMessages.bottleInformation}
      />
      <BottleCard
        rows={[
          [formMessages.purchaseDateLabel, values.purchaseDateLabel],
          [formMessages.deliveryDate, values.deliveryDateLabel],
          [detailsMessages.storeLabel, values.storeNameLabel],
          [detailsMessages.costLabel, values.bottleCostLabel],
          [formMessages.purchaseNoteLabel, values.purchaseNoteLabel],
        ]}
        title={formMessages.purchaseInformation}
      />
    </>
  );
}
