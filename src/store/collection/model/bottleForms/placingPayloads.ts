import type { RelocateBottlesPayload, UpdateBottlesPayload } from '@/api/records/bottlePayloads';
import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { BottleFormValues } from './bottleFormValues';
import { readLocation } from './commonValues';
import { toDayText } from './formDates';

const unlessMixed = (text: string) => (text === MULTIPLE_BOTTLE_DEFAULT_VALUE ? undefined : text);

type Delivery = Required<Pick<BottleFormValues, 'iBottles'>> &
  Pick<BottleFormValues, 'location' | 'bin' | 'deliveryDate' | 'bottleNote'>;

export const getAcceptDeliveryPayload = (values: Delivery): UpdateBottlesPayload => ({
  inventory: values.iBottles.filter(Boolean),
  location: values.location,
  bin: values.bin,
  deliveryDate: toDayText(values.deliveryDate),
  deliveryState: 'delivered',
  bottleNote: unlessMixed(values.bottleNote.trim()),
});

type Relocation = Required<Pick<BottleFormValues, 'iBottles'>> & Pick<BottleFormValues, 'location' | 'bin'>;

/** One request, or one for each location if the bottles only change their bins: the service requires the location. */
export function getRelocateBottlesPayloads(
  { iBottles, location, bin }: Relocation,
  selectedBottles: readonly CellarBottle[],
): RelocateBottlesPayload[] {
  const toBin = unlessMixed(bin);
  if (location !== MULTIPLE_BOTTLE_DEFAULT_VALUE) {
    return [{ inventory: iBottles, location: readLocation(location), bin: toBin }];
  }
  const idsByLocation = new Map<string, number[]>();
  for (const bottle of selectedBottles) {
    const current = readLocation(bottle.location);
    idsByLocation.set(current, [...(idsByLocation.get(current) ?? []), bottle.iBottle]);
  }
  return [...idsByLocation].map(([current, inventory]) => ({ inventory, location: current, bin: toBin }));
}
