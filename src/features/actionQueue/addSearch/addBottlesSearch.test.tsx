import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import { mockApi } from '@/api/testing/mockApi';
import { testActionSearchWineCard, testSearchInput } from '@/constants/testIds';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { openRoute } from '@/navigation/testing/openRoute';
import { setSearchFromFailedQVBarcodeScan, setSearchQuery } from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';

import { AddBottlesActionSearchScreen } from './AddBottlesActionSearchScreen';
import { extractVintageFromQuery } from './extractVintageFromQuery';

// Suggestions are debounced.
jest.useFakeTimers({ now: new Date('2025-06-14') });

it.each([
  ['Quill nv', '1001'],
  ['n.v. Quill', '1001'],
  ['Non-Vintage', '1001'],
  ['Convent 2015', '2015'],
  ['Quill 2026', '2026'],
  ['Quill 2027 2015', undefined],
  ['Quill 20155', undefined],
  ['Quill 1850', undefined],
  ['', undefined],
])('extracts the vintage of %j: %s', (text, vintage) => expect(extractVintageFromQuery(text)).toBe(vintage));

const Vintages = [2010, 2015].map((Vintage) => ({ iWine: Vintage + 1, Vintage }));
const found = { Results: [{ iMasterFamily: 5, Wine: 'Quill', Vintages }], Summary: { Count: 1 } };

let claim: ReturnType<typeof useNonSerializablePropsContext>['claimAddVintageProps'];
function VintageSheet() {
  const { claimAddVintageProps } = useNonSerializablePropsContext();
  useEffect(() => {
    claim = claimAddVintageProps;
  }, [claimAddVintageProps]);
  return null;
}

async function open(params: object, body: object = found) {
  openRoute.mockClear();
  openedScreen.params = params;
  const requests = mockApi(({ request }) => ({ status: 200, body: request.includes('/ac/') ? [] : body }));
  renderWith(
    appStore,
    <>
      <VintageSheet />
      <AddBottlesActionSearchScreen />
    </>,
  );
  await flushTimers();
  return requests;
}

async function search(text: string) {
  const field = screen.getByTestId(testSearchInput);
  fireEvent.changeText(field, text);
  fireEvent(field, 'submitEditing', { nativeEvent: { text } });
  await flushTimers();
}

const scanned = {
  key: '1',
  initialSearchMethod: 'upc',
  initialSearch: '077',
  initialSearchResults: JSON.stringify(found),
};
const form = (iWine: string) => ['bottles/addBottles', { wineId: iWine, nextRoute: 'action/addBottlesActionSearch' }];

it('opens the form for the vintage in the scan or the text, whatever the Search tab contains', async () => {
  appStore.dispatch(setSearchQuery('2010'));
  await open({ ...scanned, identifiedVintage: '2015' });
  expect(openRoute.mock.calls).toEqual([form('2016')]);

  // The scanned vintage doesn't apply to typed text, not even to the same text.
  await search('quill');
  await search('077');
  expect(openRoute).toHaveBeenCalledTimes(1);
  await search('quill 2010');
  expect(openRoute.mock.calls.slice(1)).toEqual([form('2011')]);
});

it('lets the member choose the vintage, and reports it as the match of the photo', async () => {
  const requests = await open({ ...scanned, initialSearchMethod: 'label', iCapture: '3' });
  fireEvent.press(screen.getByTestId(testActionSearchWineCard('Quill')));
  expect(openRoute.mock.calls).toEqual([
    ['selectVintageSheet', { iWine: '2011', propsId: expect.any(String) as string }],
  ]);
  const { propsId } = openRoute.mock.calls[0]![1] as { propsId: string };
  act(() => claim(propsId)?.onSubmit?.({ iWine: 2016 }));
  await flushTimers();
  expect(openRoute.mock.calls.slice(1)).toEqual([
    ['action/addBottlesActionSearch', undefined, 'dismissTo'],
    form('2016'),
  ]);
  expect(requests.at(-1)).toMatchObject({ body: JSON.stringify({ iWine: 2016, iCapture: 3 }) });
});

it('reports its own search if nothing was found, not that of the Search tab', async () => {
  appStore.dispatch(setSearchFromFailedQVBarcodeScan('0999'));
  const none = { Results: [], Summary: { Count: 0 } };
  await open({ ...scanned, initialSearchResults: JSON.stringify(none) }, none);
  const report = () => {
    fireEvent.press(screen.getByText('Send Report'));
    const [, params] = openRoute.mock.lastCall as [string, { reportInformation: string }];
    return JSON.parse(params.reportInformation) as object;
  };
  expect(report()).toEqual({ type: 'searchBarcode', searchTerm: '077', iCapture: '' });
  await search('merlot');
  expect(report()).toEqual({ type: 'searchText', searchTerm: 'merlot', iCapture: '' });

  // A single letter isn't searched until it is submitted.
  fireEvent.changeText(screen.getByTestId(testSearchInput), 'm');
  expect(screen.queryByText('Send Report')).toBeNull();
  await search('m');
  expect(screen.getByText('Send Report')).toBeOnTheScreen();
});
