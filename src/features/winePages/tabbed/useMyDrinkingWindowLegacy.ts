import { useCallback } from 'react';
import { useIntl } from 'react-intl';

import { getWinesDates } from '@/api/memberWine';
import type { DrinkDateEntry } from '@/api/records/wine';
import { defineMessages } from '@/utils/defineMessages';

import { useEditedData } from './useEditedData';

/** The service's name for the community's window, and its translation. */
const COMMUNITY = 'Community Dates';
const messages = defineMessages({ community: { defaultMessage: 'Community Dates', id: 'UUtVZUNC' } });

const NO_WINDOWS: Record<string, DrinkDateEntry> = {};

export function useMyDrinkingWindowLegacy(iWine: number) {
  const { formatMessage } = useIntl();
  const load = useCallback(async () => (await getWinesDates(iWine)).DrinkDates, [iWine]);
  const { data = NO_WINDOWS, loading, hasFailed, reload, setHasOpenedEditor } = useEditedData(load);

  const translate = (key: string, entry: DrinkDateEntry) =>
    key === 'QV' && entry.Source === COMMUNITY ? { ...entry, Source: formatMessage(messages.community) } : entry;

  return {
    loading,
    hasFailed,
    reload,
    myDrinkDates: data.MY,
    drinkDates: Object.fromEntries(Object.entries(data).map(([key, entry]) => [key, translate(key, entry)])),
    setNavigatedToMyDrinkingWindow: setHasOpenedEditor,
  };
}
