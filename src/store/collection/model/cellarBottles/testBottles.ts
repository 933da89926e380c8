import { BottleState } from '@/constants/bottles';

import type { CellarBottle } from './cellarBottle';

export const createBottle = (iBottle: number, fields: Partial<CellarBottle> = {}): CellarBottle => ({
  iBottle,
  iWine: 1,
  iPurchase: 1,
  bottleState: BottleState.IN_MY_CELLAR,
  vintage: 2015,
  wine: `Wine ${fields.iWine ?? 1}`,
  sortWine: `Wine ${fields.iWine ?? 1}`,
  size: '750ml',
  sortSize: 12,
  ...fields,
});
