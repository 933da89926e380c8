import { fetchDistribution } from '@/api/cellarCharts';
import { useFetch } from '@/store/useFetch';

import { ChartPanel } from './ChartPanel';
import { getSlices } from './chartRows';
import { PieChart } from './drawing/PieChart';
import { useColumnWidth } from './useColumnWidth';

const SIDE_MARGINS = 32;
const HEIGHT = 340;

const loadSlices = async () => getSlices(await fetchDistribution());

export function Distribution() {
  const width = useColumnWidth();
  const { data = [], ...request } = useFetch(loadSlices);
  return (
    <ChartPanel {...request} height={HEIGHT}>
      {data.length > 0 && (
        <PieChart data={data} height={HEIGHT} innerRadius={30} padAngle={2} width={width - SIDE_MARGINS} />
      )}
    </ChartPanel>
  );
}
