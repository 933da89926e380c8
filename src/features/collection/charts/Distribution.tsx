import { fetchDistribution } from '@/api/cellarCharts';
import { useAnswer } from '@/store/useAnswer';

import { ChartPanel } from './ChartPanel';
import { getSlices } from './chartRows';
import { PieChart } from './drawing/PieChart';
import { useColumnWidth } from './useColumnWidth';

const SIDE_MARGINS = 32;
const HEIGHT = 340;

const loadSlices = async () => getSlices(await fetchDistribution());

export function Distribution() {
  const width = useColumnWidth();
  const { answer = [], ...request } = useAnswer(loadSlices);
  return (
    <ChartPanel {...request} height={HEIGHT}>
      {answer.length > 0 && (
        <PieChart data={answer} height={HEIGHT} innerRadius={30} padAngle={2} width={width - SIDE_MARGINS} />
      )}
    </ChartPanel>
  );
}
