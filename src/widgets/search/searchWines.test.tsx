import { renderHook } from '@testing-library/react-native';

import { appStore } from '@/store/testing/appStore';
import { wrapWith } from '@/design-system/testing/renderWith';
import { answerRequests } from '@/api/testing/answerRequests';
import {
  resetSearchFlow,
  setSearchFromCollectionBarcodeScan,
  setSearchFromLabelImageSearch,
} from '@/store/search/searchSlice';

import { useSearchWineFiltered } from './useSearchWineFiltered';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));

const wrapper = wrapWith(appStore);
const family = { iMasterFamily: 5, Wine: 'Quill Red', Vintages: [{ iWine: 7, Vintage: 2015 }] };
const found = { Results: [family], Summary: { Count: 1, searchTerm: 'found', vintage: 2015 } };
const section = () => appStore.getState().search;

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
  appStore.dispatch(setSearchFromCollectionBarcodeScan(found));
  expect(section()).toMatchObject({ query: 'found', searchMethod: 'upc', Results: { ids: [5] } });
  appStore.dispatch(setSearchFromLabelImageSearch({ iCapture: 3, captureUrl: '', summary: found.Summary, data: [] }));
  expect(section()).toMatchObject({ iCapture: 3, searchImageWithNoResults: true, Results: { ids: [] } });
  appStore.dispatch(resetSearchFlow());
  expect(section()).toMatchObject({ iCapture: undefined, searchMethod: undefined, Summary: { Count: 1 } });
  expect(section().Summary?.vintage).toBeUndefined();
});
