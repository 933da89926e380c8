import { fetchDrinkingWindow } from '@/api/cellarCharts';
import { useAnswer } from '@/store/useAnswer';

import { BarChart, getBarChartHeight } from './drawing/BarChart';
import { ChartPanel } from './ChartPanel';
import { getDrinkingWindows } from './chartRows';

const loadWindows = async () => getDrinkingWindows(await fetchDrinkingWindow());

export function DrinkingWindow() {
  const { answer = [], ...request } = useAnswer(loadWindows);
  return (
    <ChartPanel {...request}>
      {answer.length > 0 && (
        <BarChart barProps={{ data: answer }} chartProps={{ height: getBarChartHeight(answer.length) }} hideAxis />
      )}
    </ChartPanel>
  );
}
