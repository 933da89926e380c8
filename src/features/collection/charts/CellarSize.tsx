import { useState } from 'react';
import { useIntl } from 'react-intl';

import { fetchCellarSize } from '@/api/cellarCharts';
import { DropDown } from '@/design-system/forms/DropDown';
import { getTimestampYearsAgo } from '@/localisation/dates';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { useFetch } from '@/store/useFetch';

import { AreaChart } from './drawing/AreaChart';
import { getTimeAxis, MAX_PERIOD, PERIODS } from './cellarSizePeriods';
import { ChartPanel } from './ChartPanel';
import { getPoints } from './chartRows';

const loadPoints = async () => getPoints(await fetchCellarSize());

export function CellarSize() {
  const { formatMessage } = useIntl();
  const locale = useAppSelector(selectLocale);
  const { data = [], ...request } = useFetch(loadPoints);
  const [years, setYears] = useState<number>(MAX_PERIOD);

  const start = getTimestampYearsAgo(years);
  const points = data.filter(({ x }) => x >= start);
  const options = PERIODS.map((period) => ({ value: period.years, label: formatMessage(period.label) }));

  return (
    <>
      <ChartPanel {...request}>
        {points.length > 0 && <AreaChart data={points} xAxisProps={getTimeAxis(years, locale)} />}
      </ChartPanel>
      {(points.length > 0 || request.isLoading || request.hasFailed) && (
        <DropDown
          getValueLabel={(value) => options.find((option) => option.value === value)?.label}
          options={options}
          setValue={setYears}
          value={years}
        />
      )}
    </>
  );
}
