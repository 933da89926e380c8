import { apiClient } from './client/apiClient';
import { readResponse } from './client/handleResponse';
import { cellarHierarchy, chartCounts, timePoints } from './records/chart';

export const VALUES = {
  VARIETY: 'MasterVarietal',
  REGION: 'Region',
  COLOR: 'Color',
  TYPE: 'Type',
  VINEYARD: 'vineyard',
  PRODUCER: 'producer',
} as const;

export type GroupBy = (typeof VALUES)[keyof typeof VALUES];

export const fetchCellarSize = () => readResponse(apiClient.get('/ds/cellartime'), timePoints);

export const fetchCellarQuantity = ({ groupBy = VALUES.VARIETY }: { groupBy?: GroupBy } = {}) =>
  readResponse(apiClient.get('/ds/cellar', { groupby: groupBy }), chartCounts);

export const fetchDrinkingWindow = () => readResponse(apiClient.get('/ds/drinkingwindow'), chartCounts);

export const fetchDistribution = (levels = 'country') =>
  readResponse(apiClient.get('/ds/cellarHierarchy', { levels }), cellarHierarchy);
