import { useIntl } from 'react-intl';

import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectSortNotesBy, setNoteScopedSortBy } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';

import { useNotes } from '../useNotes';
import { SortNoteMessages } from './SortNoteMessages';

const messages = defineMessages({ title: { defaultMessage: 'Sort by', id: 'hDI+JMUh' } });

const SORT_META = {
  action: ACTIONS.PRESS,
  entity: ENTITY.SORT_REVIEWS,
  screen_name: ROUTES.WINE_DETAILS,
  category: CATEGORIES.REVIEWS,
  label: 'Sort',
};

/** Lets the member choose the order of notes for all wines, and refetches those of this wine. */
export function useSortNotesSheet(iWine: number) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const sortBy = useAppSelector(selectSortNotesBy);
  const { refreshTastingNotes } = useNotes({ iWine });
  return useSelectSheet({
    title: formatMessage(messages.title),
    options: Object.values(SortNoteMessages).map(({ value, ...label }) => ({ label: formatMessage(label), value })),
    selectedValue: sortBy,
    analyticsMeta: SORT_META,
    onSelect: ({ value = sortBy }) => {
      dispatch(setNoteScopedSortBy(value));
      refreshTastingNotes();
    },
  });
}
