import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type { CellarHierarchyNode, CellarTimePoint, ChartCountRow } from './records/chart';

/** What the cellar can be counted by. */
export const VALUES = {
  VARIETY: 'MasterVarietal',
  REGION: 'Region',
  COLOR: 'Color',
  TYPE: 'Type',
  VINEYARD: 'vineyard',
  PRODUCER: 'producer',
} as const;

export type GroupBy = (typeof VALUES)[keyof typeof VALUES];

export const fetchCellarSize = () => readBody(apiClient.get<CellarTimePoint[]>('/ds/cellartime'));

export const fetchCellarQuantity = ({ groupBy = VALUES.VARIETY }: { groupBy?: GroupBy } = {}) =>
  readBody(apiClient.get<ChartCountRow[]>('/ds/cellar', { groupby: groupBy }));

export const fetchDrinkingWindow = () => readBody(apiClient.get<ChartCountRow[]>('/ds/drinkingwindow'));

export const fetchDistribution = (levels = 'country') =>
  readBody(apiClient.get<CellarHierarchyNode>('/ds/cellarHierarchy', { levels }));
