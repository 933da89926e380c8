import { useIntl } from 'react-intl';

import { useAppSelector } from '@/store/store';
import { allScopeSummariesSelector, selectBottlesStatus } from '@/store/collection/cellarSelectors';

import type { FieldLabel, FieldOption } from './formFields';

export function useFormatLabel() {
  const { formatMessage, formatNumber } = useIntl();
  const { cellar, pending } = useAppSelector(allScopeSummariesSelector);
  const isLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';
  const counts = { cellar: cellar.Bottles, pending: pending.Bottles, combined: cellar.Bottles + pending.Bottles };

  return (label: FieldLabel, meta?: FieldOption['meta']) => {
    if (typeof label === 'string') return label;
    if (!meta) return formatMessage(label);
    return isLoaded ? formatMessage(label, { count: formatNumber(counts[meta.scope]) }) : formatMessage(meta.uncounted);
  };
}
