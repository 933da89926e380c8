import { fireEvent, screen } from '@testing-library/react-native';

import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { searchSlice, setiCapture, setSearchFromFailedQVBarcodeScan } from '@/store/search/searchSlice';
import { startSlices } from '@/store/testing/startSlices';

import { NoResults } from './NoResults';

const start = () =>
  startSlices({
    mycellar: cellarSlice.reducer,
    preferences: preferencesSlice.reducer,
    search: searchSlice.reducer,
  });

const capture = { iCapture: 3, ImageUrl: '', UploadDate: '', SelectedResult: 'Quill 2015' };
const [ENTER_NAME, CHANGE_TEXT] = [/entering the wine name above/, /different or fewer keywords/];

it.each([
  ['a text', undefined, 'quill', 'No Results', CHANGE_TEXT, { type: 'searchText', searchTerm: 'quill', iCapture: '' }],
  [
    'a code',
    setSearchFromFailedQVBarcodeScan('077'),
    '077',
    "We didn't find a match.",
    ENTER_NAME,
    { type: 'searchBarcode', searchTerm: '077', iCapture: '' },
  ],
  [
    'a label photo',
    setiCapture(capture),
    'quill',
    "We didn't find a match.",
    CHANGE_TEXT,
    { type: 'searchImage', searchTerm: 'quill', iCapture: '3' },
  ],
  [
    'an unread label',
    setiCapture(capture),
    '',
    'No Results',
    CHANGE_TEXT,
    { type: 'searchImage', searchTerm: '', iCapture: '3' },
  ],
])('shows that nothing was found for %s, and lets the member report it', (_, begin, query, title, message, report) => {
  const store = start();
  if (begin) store.dispatch(begin);
  renderWith(store, <NoResults query={query} />);
  expect(screen.getByRole('header', { name: title })).toBeVisible();
  expect(screen.getByText(message)).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Send Report' }));
  expect(openRoute).toHaveBeenLastCalledWith('reportAnIssue', { reportInformation: JSON.stringify(report) });
});
