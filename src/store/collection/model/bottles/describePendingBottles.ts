import { defineMessages } from '@/utils/defineMessages';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { FormatMessage } from '../formatMessage';

const messages = defineMessages({ notSpecified: { defaultMessage: 'Not Specified', id: 'VgIjFhSc' } });

type FormatDate = (date: string) => string;

/** "3 Bottles Pending" */
export function getPendingBottlesPrimaryDescription(bottles: readonly CellarBottle[] = []): string {
  return `${bottles.length} ${bottles.length === 1 ? 'Bottle' : 'Bottles'} Pending`;
}

export function getPendingBottlesSecondaryDescription(
  bottles: readonly CellarBottle[],
  formatMessage: FormatMessage,
  formatDate: FormatDate,
  fallback?: string,
): string {
  const [earliest] = bottles.flatMap(({ deliveryDate }) => deliveryDate || []).sort();
  return earliest ? `Scheduled to deliver ${formatDate(earliest)}` : (fallback ?? formatMessage(messages.notSpecified));
}

export function getWineDeliveryDescription(
  wine: { iWine: number },
  bottles: readonly CellarBottle[],
  formatMessage: FormatMessage,
  formatDate: FormatDate,
): string | undefined {
  const ofWine = bottles.filter(({ iWine }) => iWine === wine.iWine);
  return ofWine.length ? getPendingBottlesSecondaryDescription(ofWine, formatMessage, formatDate) : undefined;
}
