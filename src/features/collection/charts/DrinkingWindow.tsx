import { fetchDrinkingWindow } from '@/api/cellarCharts';
import { useFetch } from '@/store/useFetch';

import { BarChart, getBarChartHeight } from './drawing/BarChart';
import { ChartPanel } from './ChartPanel';
import { getDrinkingWindows } from './chartRows';

const loadWindows = async () => getDrinkingWindows(await fetchDrinkingWindow());

export function DrinkingWindow() {
  const { data = [], ...request } = useFetch(loadWindows);
  return (
    <ChartPanel {...request}>
      {data.length > 0 && (
        <BarChart barProps={{ data }} chartProps={{ height: getBarChartHeight(data.length) }} hideAxis />
      )}
    </ChartPanel>
  );
}
