import { BottleState } from '@/constants/bottles';

import type { BottleFormValues } from './bottleFormValues';

export const createFormValues = (changes: Partial<BottleFormValues> = {}): BottleFormValues => ({
  quantity: 6,
  bottleSize: 4,
  status: BottleState.IN_MY_CELLAR,
  location: 'Attic',
  bin: 'C3',
  storeName: 'Harbour',
  bottleCostAndCurrency: { cost: '12,5', currency: 'EUR' },
  bottleNote: 'Signed',
  purchaseNote: 'Gift',
  purchaseDate: new Date('2025-06-14'),
  ...changes,
});
