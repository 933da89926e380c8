import { useCallback, useState } from 'react';
import { useIntl } from 'react-intl';

import { fetchCellarQuantity, VALUES, type GroupBy } from '@/api/cellarCharts';
import { DropDown } from '@/design-system/forms/DropDown';
import { useFetch } from '@/store/useFetch';
import { defineMessages } from '@/utils/defineMessages';

import { BarChart } from './drawing/BarChart';
import { ChartPanel } from './ChartPanel';
import { getLargestGroups } from './chartRows';

const messages = defineMessages({
  varieties: { defaultMessage: 'Top Varieties', id: 'qNyPhwsd' },
  regions: { defaultMessage: 'Top Regions', id: 'A9evLd/M' },
  colors: { defaultMessage: 'Top Colors', id: 'eMrsnFNQ' },
  types: { defaultMessage: 'Top Types', id: 'aWVvOtJY' },
  vineyards: { defaultMessage: 'Top Vineyards', id: 'N6o2ff0N' },
  producers: { defaultMessage: 'Top Producers', id: 'LVI75LBh' },
});

const groupings = [
  { value: VALUES.VARIETY, label: messages.varieties },
  { value: VALUES.REGION, label: messages.regions },
  { value: VALUES.COLOR, label: messages.colors },
  { value: VALUES.TYPE, label: messages.types },
  { value: VALUES.VINEYARD, label: messages.vineyards },
  { value: VALUES.PRODUCER, label: messages.producers },
];

export function CellarQuantity() {
  const { formatMessage } = useIntl();
  const [groupBy, setGroupBy] = useState<GroupBy>(VALUES.VARIETY);
  // `useFetch` sends a new request when the function changes.
  const load = useCallback(async () => getLargestGroups(await fetchCellarQuantity({ groupBy })), [groupBy]);
  const { data = [], ...request } = useFetch(load);
  const options = groupings.map(({ value, label }) => ({ value, label: formatMessage(label) }));

  return (
    <>
      <ChartPanel {...request}>{data.length > 0 && <BarChart barProps={{ data }} hideAxis />}</ChartPanel>
      {(data.length > 0 || request.isLoading || request.hasFailed) && (
        <DropDown
          getValueLabel={(value) => options.find((option) => option.value === value)?.label}
          options={options}
          setValue={setGroupBy}
          value={groupBy}
        />
      )}
    </>
  );
}
