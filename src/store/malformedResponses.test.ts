import { searchWine } from '@/api/autocomplete';
import { mockApi } from '@/api/testing/mockApi';
import { editBulkImportsThunk, fetchBulkImportsThunk, mapBulkImportThunk } from '@/store/bulkImports/bulkImportThunks';
import { bulkImportsSlice } from '@/store/bulkImports/bulkImportsSlice';
import { cellarSlice, setLabelSearch } from '@/store/collection/cellarSlice';
import { cellarBarcodeSearchThunk, cellarScopeSearchImageThunk } from '@/store/collection/cellarThunks';
import { fetchUserProfileThunk } from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectFrillSSOToken, selectIsGatedFeatureFlagEnabled, userSlice } from '@/store/members/usersSlice';
import { selectProfileById, userProfile } from '@/store/members/userProfileSlice';
import { searchSlice } from '@/store/search/searchSlice';
import * as search from '@/store/search/searchThunks';
import { startSlices } from '@/store/testing/startSlices';

const start = () =>
  startSlices({
    users: userSlice.reducer,
    userProfile: userProfile.reducer,
    search: searchSlice.reducer,
    mycellar: cellarSlice.reducer,
    bulkImports: bulkImportsSlice.reducer,
  });
type Store = ReturnType<typeof start>;

const family = { iMasterFamily: 5, Vintages: [{ iWine: 7, Vintage: 2015 }] };
const line = { iBulkImport: 1, ImportBatchId: 'a', Quantity: 2 };
const searchScope = async ({ dispatch, getState }: Store) => {
  dispatch(setLabelSearch(await dispatch(cellarScopeSearchImageThunk(new FormData())).unwrap()));
  return getState().mycellar.query;
};
const scanInScope = async ({ dispatch, getState }: Store) => {
  await dispatch(cellarBarcodeSearchThunk({ term: '1' })).unwrap();
  return Object.values(getState().mycellar.filtersArray).flatMap((filters) => filters?.iWines ?? []);
};
const readProfile = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchMyProfileThunk()).unwrap();
  return [selectIsGatedFeatureFlagEnabled(getState(), 'x'), selectFrillSSOToken(getState())];
};

it.each<[string, object[], (store: Store) => unknown, unknown]>([
  [
    'a search without its term',
    [{ Results: [family], Summary: { searchTerm: null } }],
    async ({ dispatch, getState }) => {
      await dispatch(search.searchWineThunk({ term: 'x' })).unwrap();
      return getState().search.Summary?.searchTerm;
    },
    undefined,
  ],
  [
    'a number for a search term',
    [{ Results: [family], Summary: { searchTerm: 1865 } }],
    async ({ dispatch, getState }) => {
      await dispatch(search.searchWineThunk({ term: 'x' })).unwrap();
      return getState().search.Summary?.searchTerm;
    },
    '1865',
  ],
  [
    'malformed suggestions',
    [[null, {}, { label: '' }, { label: ' ' }, { label: 1865 }, { label: 'Quill' }]],
    async () => (await searchWine('quill'))?.data,
    [{ label: '1865' }, { label: 'Quill' }],
  ],
  ['nothing but malformed suggestions', [[{}]], async () => (await searchWine('quill'))?.isUnreadable, true],
  [
    'a label without a recognized text',
    [{ iCapture: 3, labelSearchTerm: null, data: null }],
    async ({ dispatch, getState }) => {
      await dispatch(search.searchImageThunk({ imgData: new FormData() })).unwrap();
      return getState().search.searchImageStatus;
    },
    'succeeded',
  ],
  [
    'a number for the text of a label',
    [{ iCapture: 3, labelSearchTerm: 1865, data: [family] }],
    async ({ dispatch, getState }) => {
      await dispatch(search.searchImageThunk({ imgData: new FormData() })).unwrap();
      return getState().search.labelCaptures.entities[3]?.SelectedResult;
    },
    '1865',
  ],
  [
    'a number for the text of a label in the collection',
    [{ iCapture: 3, summary: { searchTerm: 1865 } }],
    searchScope,
    '1865',
  ],
  [
    'a label without a recognized text in the collection',
    [{ iCapture: 3, summary: { searchTerm: null } }],
    searchScope,
    '',
  ],
  [
    'barcode results with malformed wines, and strings for numbers',
    [{ Results: [null, { ...family, Vintages: [null, { iWine: '7', Vintage: '2015' }] }], Summary: {} }],
    scanInScope,
    [-1, 7],
  ],
  [
    'an incomplete response to a match',
    [{ Results: [{ iCapture: 3, ImageUrl: 'photo', UploadDate: '2024-05-09' }] }, { iCapture: 3, iMap: 4, iWine: 7 }],
    async ({ dispatch, getState }) => {
      await dispatch(search.fetchSearchLabelsThunk({ offset: 0, limit: 10 })).unwrap();
      await dispatch(search.addLabelSearchMatchThunk({ iCapture: 3, iWine: 7 })).unwrap();
      return getState().search.labelCaptures.entities[3]?.ImageUrl;
    },
    'photo',
  ],
  [
    'an object for feature flags, and a number for a URL',
    [{ iUser: 1, AllFeatureFlags: { 0: 'x' }, FrillURL: 5 }],
    readProfile,
    [false, ''],
  ],
  ['a number for feature flags', [{ iUser: 1, AllFeatureFlags: 5 }], readProfile, [true, '']],
  [
    'an object for a list of members, and a number for a string',
    [{ iUser: 7, City: 5, UserIsFanOfList: {} }],
    async ({ dispatch, getState }) => {
      await dispatch(fetchUserProfileThunk(7)).unwrap();
      const { City, UserIsFanOfList } = selectProfileById(7)(getState())!;
      return [City, UserIsFanOfList];
    },
    ['5', undefined],
  ],
  [
    'the missing biography of a member who has deleted it',
    [{ iUser: 7, Biography: 'Ann' }, { iUser: 7 }],
    async ({ dispatch, getState }) => {
      await dispatch(fetchUserProfileThunk(7)).unwrap();
      await dispatch(fetchUserProfileThunk(7)).unwrap();
      return selectProfileById(7)(getState())?.Biography;
    },
    undefined,
  ],
  [
    'missing fields of an import line whose store and bin were deleted',
    [{ Results: [{ ...line, Store: 'Harbour', Bin: 'A2' }] }, { data: [line] }],
    async ({ dispatch, getState }) => {
      await dispatch(fetchBulkImportsThunk('a')).unwrap();
      await dispatch(editBulkImportsThunk({ imports: [] })).unwrap();
      return getState().bulkImports.bulkImports.entities[1];
    },
    line,
  ],
  [
    'a response to an edit that arrives after the match, with the old wine',
    [
      { Results: [line] },
      { iBulkImport: 1, iWine: 7, ImageName: '/labels/a.jpg' },
      { data: [{ ...line, Store: 'Harbour' }] },
    ],
    async ({ dispatch, getState }) => {
      await dispatch(fetchBulkImportsThunk('a')).unwrap();
      await dispatch(mapBulkImportThunk({ bulkImportId: 1, iWine: 7 })).unwrap();
      await dispatch(editBulkImportsThunk({ imports: [] })).unwrap();
      return getState().bulkImports.bulkImports.entities[1];
    },
    { ...line, Store: 'Harbour', iWine: 7, ImageName: expect.stringMatching(/^http.*\/\/[^/]+\/labels\/a.jpg$/) },
  ],
])('tolerates %s', async (_, responses, act, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const left = [...responses];
  mockApi(() => ({ status: 200, body: left.shift() }));
  expect(await act(start())).toEqual(expected);
});
