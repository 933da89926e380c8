import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { mockApi } from '@/api/testing/mockApi';
import { wrapWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import { setLabelSearch } from '@/store/collection/cellarSlice';
import type { SnackbarMessage } from '@/store/messages/snackbarSlice';
import { selectSnackbarIdToDismiss, setMostRecentTab } from '@/store/preferences/preferencesSlice';
import {
  clearResults,
  setiCapture,
  setSearchFromCollectionBarcodeScan,
  setSearchFromFailedQVBarcodeScan,
} from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';

import { useSearchMapping } from './useSearchMapping';

const REPORT_BARCODE = 'post /wines/7/upc/0077';
const REPORT_PHOTO = 'post /images/wine/add-label-search-match';

function Details() {
  useSearchMapping({ iWine: 7, UPCCodes: [{ UPCCode: '88', Flagged: false }] });
  return null;
}

let requests: ReturnType<typeof mockApi>;
let messages: SnackbarMessage[];
const sent = () => requests.map(({ request }) => request);
const flow = () => {
  const { barcode, iCapture } = appStore.getState().search;
  return barcode ?? iCapture;
};

const found = [{ iMasterFamily: 1, Wine: 'Quill', Vintages: [{ iWine: 7, Vintage: 2005 }] }];

const searchOwn = (data: typeof found) => setLabelSearch({ iCapture: 3, captureUrl: '', summary: {}, data });

/** Opens the wine from a list, and returns the question. */
async function openWine(Results = found) {
  appStore.dispatch(setSearchFromCollectionBarcodeScan({ Results, Summary: { searchTerm: '' } }));
  renderRouter(
    {
      _layout: () => <Stack />,
      list: () => null,
      details: Details,
      bottles: () => null,
      selectVintageSheet: () => null,
    },
    { initialUrl: '/list', wrapper: wrapWith(appStore) },
  );
  act(() => router.push('/details'));
  await flushTimers();
  return messages.at(-1)!;
}

beforeEach(() => {
  requests = mockApi(() => ({ status: 200, body: {} }));
  appStore.dispatch(clearResults());
  appStore.dispatch(setMostRecentTab('(search)'));
  appStore.dispatch(setSearchFromFailedQVBarcodeScan('0077'));
  messages = [];
});

beforeAll(() => {
  appStore.subscribe(() => {
    const { snackbar } = appStore.getState();
    if (snackbar.message && snackbar !== messages.at(-1)) messages.push(snackbar);
  });
});

it.each([
  ['yes', ({ action1 }: SnackbarMessage) => action1!.event()],
  ['nothing until the question times out', ({ onTimeout }: SnackbarMessage) => onTimeout()],
  ['nothing and opens another screen', () => act(() => router.push('/bottles'))],
])('reports the match to the service once when the member answers %s', async (_, answer) => {
  const question = await openWine();
  expect(question.message).toBe('Is this the right wine?');
  answer(question);
  act(() => router.push('/list'));
  await flushTimers();
  expect(sent()).toEqual([REPORT_BARCODE]);
  expect(flow()).toBeUndefined();
});

it('reports nothing when the member says no, and offers the search', async () => {
  (await openWine()).action2!.event();
  const offer = messages.at(-1)!;
  expect(offer.message).toBe('Want to try updating your search?');
  act(() => router.push('/bottles'));
  await flushTimers();
  expect(flow()).toBe('0077');
  offer.action2!.event();
  expect(openRoute).toHaveBeenLastCalledWith('search');
  offer.action1!.event();
  expect(flow()).toBeUndefined();
  expect(sent()).toEqual([]);
});

it("doesn't treat the choice of another vintage as an answer", async () => {
  await openWine();
  act(() => router.push('/selectVintageSheet'));
  await flushTimers();
  expect(selectSnackbarIdToDismiss(appStore.getState())).toBe(messages.at(-1)!.id);
  act(() => router.back());
  act(() => router.push('/bottles'));
  await flushTimers();
  expect(sent()).toEqual([]);
  expect(flow()).toBe('0077');
});

it('dismisses the question when the member goes back, and asks again when the wine is reopened', async () => {
  const question = await openWine();
  act(() => router.back());
  await flushTimers();
  expect(selectSnackbarIdToDismiss(appStore.getState())).toBe(question.id);
  expect([sent(), flow()]).toEqual([[], '0077']);
  act(() => router.push('/details'));
  await flushTimers();
  expect(messages.map(({ message }) => message)).toEqual([question.message, question.message]);
});

it.each([
  ['a barcode that the wine has', '(search)', () => setSearchFromFailedQVBarcodeScan('00088'), []],
  ['a wine from another tab', '(collection)', () => setSearchFromFailedQVBarcodeScan('0077'), []],
  ['a label photo', '(search)', () => setiCapture({ iCapture: 3, ImageUrl: '', UploadDate: '' }), [REPORT_PHOTO]],
  ['a label photo in the collection', '(collection)', () => searchOwn(found), [REPORT_PHOTO]],
])('sends only the necessary requests for %s', async (_, tab, begin, expected) => {
  appStore.dispatch(setMostRecentTab(tab));
  appStore.dispatch(begin());
  (await openWine())?.action1!.event();
  await flushTimers();
  expect(sent()).toEqual(expected);
});

it.each(['(search)', '(collection)'])(
  "doesn't ask about a wine that the search in %s hasn't found, such as one from a link",
  async (tab) => {
    appStore.dispatch(setMostRecentTab(tab));
    appStore.dispatch(searchOwn([]));
    expect(await openWine([])).toBeUndefined();
  },
);
