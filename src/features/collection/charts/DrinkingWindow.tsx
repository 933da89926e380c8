import { fetchDrinkingWindow } from '@/api/cellarCharts';

import { BarChart, getBarChartHeight } from './drawing/BarChart';
import { ChartPanel } from './ChartPanel';
import { getDrinkingWindows } from './chartRows';
import { useChartRows } from './useChartRows';

const loadWindows = async () => getDrinkingWindows(await fetchDrinkingWindow());

export function DrinkingWindow() {
  const { rows, isLoading } = useChartRows(loadWindows);
  return (
    <ChartPanel isLoading={isLoading}>
      {rows.length > 0 && (
        <BarChart barProps={{ data: rows }} chartProps={{ height: getBarChartHeight(rows.length) }} hideAxis />
      )}
    </ChartPanel>
  );
}
