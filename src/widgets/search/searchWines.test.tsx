import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { answerRequests } from '@/api/testing/answerRequests';
import { rootReducer } from '@/store/rootReducer';
import { store } from '@/store/store';
import {
  resetSearchFlow,
  setSearchFromCollectionBarcodeScan,
  setSearchFromLabelImageSearch,
} from '@/store/search/searchSlice';

import { useSearchWineFiltered } from './useSearchWineFiltered';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const family = { iMasterFamily: 5, Wine: 'Quill Red', Vintages: [{ iWine: 7, Vintage: 2015 }] };
const found = { Results: [family], Summary: { Count: 1, searchTerm: 'found', vintage: 2015 } };
const section = () => store.getState().search;

beforeEach(() => store.replaceReducer(rootReducer as unknown as Parameters<typeof store.replaceReducer>[0]));

it.each([
  ['words', 'St. Quill', ['saint Quill', undefined], []],
  ['a year', '2015', ['2015', undefined], []],
  ['a barcode', '00123456', ['00123456', 'upc'], ['get /bottles/123456']],
])('searches all wines for %s', async (_, term, [sentTerm, method], lookUps) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = answerRequests(({ request }) =>
    request.startsWith('post') ? { status: 200, body: found } : { status: 404 },
  );
  const { result } = renderHook(useSearchWineFiltered, { wrapper });
  await result.current.searchWineFiltered({ term });
  expect(requests.map(({ request }) => request)).toEqual([...lookUps, 'post /search/wine/grouped']);
  expect(JSON.parse(requests.at(-1)!.body as string)).toEqual({ term: sentTerm, method });
  expect(section()).toMatchObject({ status: 'succeeded', searchMethod: method, showSearchLanding: false });
  expect(section().Results.ids).toEqual([5]);
});

it('takes over what the camera found in the collection', () => {
  store.dispatch(setSearchFromCollectionBarcodeScan(found));
  expect(section()).toMatchObject({ query: 'found', searchMethod: 'upc', Results: { ids: [5] } });
  store.dispatch(setSearchFromLabelImageSearch({ iCapture: 3, captureUrl: '', summary: found.Summary, data: [] }));
  expect(section()).toMatchObject({ iCapture: 3, searchImageWithNoResults: true, Results: { ids: [] } });
  store.dispatch(resetSearchFlow());
  expect(section()).toMatchObject({ iCapture: undefined, searchMethod: undefined, Summary: { Count: 1 } });
  expect(section().Summary?.vintage).toBeUndefined();
});
