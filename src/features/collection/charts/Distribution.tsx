import { fetchDistribution } from '@/api/cellarCharts';

import { ChartPanel } from './ChartPanel';
import { getSlices } from './chartRows';
import { PieChart } from './drawing/PieChart';
import { useChartRows } from './useChartRows';
import { useColumnWidth } from './useColumnWidth';

const SIDE_MARGINS = 32;

const loadSlices = async () => getSlices(await fetchDistribution());

export function Distribution() {
  const width = useColumnWidth();
  const { rows, isLoading } = useChartRows(loadSlices);
  return (
    <ChartPanel isLoading={isLoading}>
      {rows.length > 0 && (
        <PieChart data={rows} height={340} innerRadius={30} padAngle={2} width={width - SIDE_MARGINS} />
      )}
    </ChartPanel>
  );
}
