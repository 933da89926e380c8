import { apiClient } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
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

export const fetchCellarSize = () =>
  apiClient.get<CellarTimePoint[]>('/ds/cellartime').then(handleResponse).catch(handleError);

export const fetchCellarQuantity = ({ groupBy = VALUES.VARIETY }: { groupBy?: GroupBy } = {}) =>
  apiClient.get<ChartCountRow[]>('/ds/cellar', { groupby: groupBy }).then(handleResponse).catch(handleError);

export const fetchDrinkingWindow = () =>
  apiClient.get<ChartCountRow[]>('/ds/drinkingwindow').then(handleResponse).catch(handleError);

export const fetchDistribution = (levels = 'country') =>
  apiClient.get<CellarHierarchyNode>('/ds/cellarHierarchy', { levels }).then(handleResponse).catch(handleError);
