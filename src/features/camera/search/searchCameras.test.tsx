import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { ROUTES } from '@/constants/routes';
import { press } from '@/design-system/testing/openScreens';
import { wrapWith } from '@/design-system/testing/renderWith';
import { advanceTimers, flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import { sendCodes } from '@/platform/camera/index.web';
import { photoLibrary } from '@/platform/photoLibrary';
import { cellarBarcodeSearchThunk, fetchBottlesThunk } from '@/store/collection/cellarThunks';
import {
  selectBarcodeSearchResult,
  selectLabelSearchResult,
  selectQuery,
  selectScopedFilters,
} from '@/store/collection/cellarSelectors';
import { saveQuery } from '@/store/collection/cellarSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { selectDefaultSearchCameraMode, setSaveToLibrary } from '@/store/preferences/preferencesSlice';
import { beginSearch, clearResults } from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';

import { ActionSearchCamera } from './ActionSearchCamera';
import { SearchCamera } from './SearchCamera';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/platform/camera/readCodes', () => ({ readCodes: async () => mockCodesOnPhoto }));
// Positions all codes within the guide, because views have no size in tests.
jest.mock('@/platform/camera/toBounds', () => ({ toBounds: () => ({ origin: { x: 500, y: 0 } }) }));
jest.useFakeTimers();

let mockCodesOnPhoto: { text: string; type: string }[] = [];

const FAILED = 'Something went wrong. Please try again.';
const photo = { uri: 'blob:label', width: 3000, height: 4000 };
const family = { iMasterFamily: 5, Wine: 'Quill', Vintages: [{ iWine: 7, Vintage: 2015 }] };
const found = { Results: [family], Summary: { Count: 1, searchTerm: '3410000001230' } };
const label = {
  iCapture: 3,
  captureUrl: 'https://photos.example/3.jpg',
  labelSearchTerm: 'Quill 2015',
  summary: { Count: 1, searchTerm: 'Quill', vintage: 2015 },
  data: [family],
};

const responses: Record<string, unknown> = {
  'get /wines/7': { iWine: 7, Wine: 'Quill', Vintage: 2015, Vintages: [] },
  'get /bottles/10001': { iBottle: 10001, iWine: 7 },
  'get /bottles/10002': {},
  'post /search/wine/grouped': found,
  'post /images/wine/search': label,
};
const respondToAll = ({ request }: SentRequest): MockResponse => {
  const body = responses[request.replace(/\?.*/, '')];
  return body ? { status: 200, body } : { status: 404 };
};

async function scan(text: string, type: string, x = 500) {
  act(() => sendCodes([{ text, type, bounds: { origin: { x, y: 0 }, size: { width: 0, height: 0 } } }]));
  await flushTimers();
}

async function open(Camera: typeof SearchCamera, params: string) {
  renderRouter(
    { _layout: () => <Stack />, camera: () => <Camera />, elsewhere: () => null },
    { initialUrl: `/camera?${params}`, wrapper: wrapWith(appStore) },
  );
  await flushTimers();
}

const openInBarcodeMode = (Camera: typeof SearchCamera, params = '') =>
  open(Camera, `initialSearchCameraMode=barcode&${params}`);

/** Takes a photo and searches with it. */
async function photograph() {
  await press(screen.getByLabelText('take picture'));
  await press('Confirm');
}

const getOpened = () => openRoute.mock.calls;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(photoLibrary, 'pickPictures').mockResolvedValue([photo]);
  jest.mocked(sendMessage).mockClear();
  openRoute.mockClear();
  track.mockClear();
  mockApi(respondToAll);
  appStore.dispatch(clearResults());
});

describe('the search camera', () => {
  const search = [ROUTES.SEARCH_SCREEN, undefined, 'dismissTo'];
  const scope = [ROUTES.CELLAR_SCOPE, undefined, 'dismissTo'];
  const wine = [ROUTES.WINE_DETAILS_REDESIGN, { wineId: '7' }];

  it.each([
    ['a wine', 'W7_1', 'code128', 'false', [search, wine, [ROUTES.CONSUME_BOTTLES, { wineId: '7' }]]],
    ['a wine in the collection', 'W7_1', 'code128', 'true', [scope, wine, [ROUTES.CONSUME_BOTTLES, { wineId: '7' }]]],
    ["another member's bottle", '0000010001', 'code39', 'false', [search, wine]],
    ['an unknown bottle', '0000010009', 'code39', 'true', [[ROUTES.SEARCH_SCREEN]]],
    ['a product', '3410000001230', 'ean13', 'false', [search]],
    ['a product in the collection', '3410000001230', 'ean13', 'true', [scope]],
  ])('opens the right screens for the code of %s', async (_, text, type, isCellarScope, opened) => {
    await openInBarcodeMode(SearchCamera, `isCellarScope=${isCellarScope}`);
    await scan(text, type);
    // The camera reports the code again until it has closed.
    await scan(text, type);
    expect(getOpened()).toEqual(opened);
    expect(getMessages()).toEqual([]);
  });

  it('reports an external code only once, opens nothing, and keeps scanning', async () => {
    await openInBarcodeMode(SearchCamera);
    await scan('https://elsewhere.example/menu', 'qr');
    await scan('https://elsewhere.example/menu', 'qr');
    await scan('3410000001230', 'ean13', 900);
    expect(getMessages()).toEqual(["This external QR code isn't suported."]);
    expect(getOpened()).toEqual([]);
    await scan('3410000001230', 'ean13');
    expect(getOpened()).toEqual([search]);
  });

  it('scans a selected photo, and reports each time why its code is unusable', async () => {
    Object.assign(globalThis, { createImageBitmap: async () => ({ close() {} }) });
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());
    await openInBarcodeMode(SearchCamera);
    const choose = async (...codes: typeof mockCodesOnPhoto) => {
      mockCodesOnPhoto = codes;
      await press('Choose Photo');
      return getMessages().at(-1);
    };
    const outside = { text: 'https://elsewhere.example/menu', type: 'qr' };
    const message = "This external QR code isn't suported.";
    expect(await choose({ text: '123', type: 'code39' })).toMatch(/^No code was found/);
    expect(await choose(outside)).toBe(message);
    expect(await choose({ text: '123', type: 'code39' })).toMatch(/^No code was found/);
    expect(await choose(outside)).toBe(message);
    expect(getOpened()).toEqual([]);
    await choose(outside, { text: '3410000001230', type: 'ean13' });
    expect(getOpened()).toEqual([search]);
  });

  it.each([
    ['a bottle', 'barcode', () => scan('0000010001', 'code39'), 'get /bottles/10001'],
    ['a label', 'label', photograph, 'post /images/wine/search'],
  ])('ignores the response about %s once the camera is closed', async (_, mode, find, request) => {
    let respond = (_response: MockResponse) => {};
    mockApi(() => new Promise((resolve) => (respond = resolve)));
    await open(SearchCamera, `initialSearchCameraMode=${mode}`);
    await find();
    screen.unmount();
    respond({ status: 200, body: responses[request] });
    await flushTimers();
    expect(getOpened()).toEqual([]);
    expect(appStore.getState().search.query).toBeUndefined();
  });

  const isNarrowed = () => !!selectScopedFilters(appStore.getState()).iWines?.length;

  it('shows a message and resets the filters when the search for a product in the collection fails', async () => {
    await appStore.dispatch(cellarBarcodeSearchThunk({ term: '1' }));
    appStore.dispatch(saveQuery('amber'));
    mockApi(() => ({}));
    await openInBarcodeMode(SearchCamera, 'isCellarScope=true');
    await scan('3410000001230', 'ean13');
    expect(getMessages()).toEqual([FAILED]);
    expect(getOpened()).toEqual([]);
    expect(isNarrowed()).toBe(false);
    expect(selectQuery(appStore.getState())).toBe('');
  });

  it.each([
    ['loses focus', () => act(() => router.push('/elsewhere'))],
    ['has unmounted', () => screen.unmount()],
  ])('neither filters the collection nor accepts more codes once the camera %s', async (_, leave) => {
    let respond = (_response: MockResponse) => {};
    const requests = mockApi(() => new Promise((resolve) => (respond = resolve)));
    await openInBarcodeMode(SearchCamera, 'isCellarScope=true');
    await scan('3410000001230', 'ean13');
    leave();
    respond({ status: 200, body: found });
    await flushTimers();
    expect(isNarrowed()).toBe(false);
    await scan('3410000001231', 'ean13');
    expect(requests).toHaveLength(1);
  });

  it('shows the result of a label search in the collection instead of an earlier barcode search', async () => {
    await appStore.dispatch(cellarBarcodeSearchThunk({ term: '1' }));
    appStore.dispatch(setSaveToLibrary(true));
    const save = jest.spyOn(photoLibrary, 'savePicture').mockRejectedValue(new Error('Full'));
    await open(SearchCamera, 'initialSearchCameraMode=label&isCellarScope=true');
    await photograph();
    expect(getOpened()).toEqual([scope]);
    expect(selectLabelSearchResult(appStore.getState())).toMatchObject(label);
    expect(selectBarcodeSearchResult(appStore.getState())).toBeUndefined();
    expect(save).toHaveBeenCalledWith(photo.uri);
    expect(getMessages()).toEqual([]);
  });

  it('opens the search with a message when the label search fails', async () => {
    mockApi(() => ({}));
    await open(SearchCamera, 'initialSearchCameraMode=label');
    await photograph();
    expect(getMessages()).toEqual([FAILED]);
    expect(getOpened()).toEqual([search]);
  });
});

describe('the camera of the action searches', () => {
  it.each([
    ['a wine', 'W7_1', 'code128', { initialSearch: 'Quill', identifiedVintage: '2015', upcSearchiWines: '7' }],
    ['a bottle', '0000010001', 'code39', { initialSearch: 'Quill', upcSearchiWines: '7', iBottle: '10001' }],
    ['a bottle without a wine', '0000010002', 'code39', { initialSearch: '10002', upcSearchiWines: '7' }],
    ['a product', '3410000001230', 'ean13', { initialSearch: '3410000001230', upcSearchiWines: '7' }],
  ])('returns the result for the code of %s to the action search', async (_, text, type, expected) => {
    appStore.dispatch(beginSearch('malbec'));
    await openInBarcodeMode(ActionSearchCamera, 'flow=relocateBottles');
    await scan(text, type);
    const route = ROUTES.RELOCATE_BOTTLES_ACTION_SEARCH;
    expect(getOpened()).toEqual([
      [route, expect.objectContaining({ initialSearchMethod: 'upc', ...expected }), 'dismissTo'],
    ]);
    expect(appStore.getState().search.query).toBe('malbec');
  });

  it('accepts a code again once the message about its failed lookup has disappeared', async () => {
    const requests = mockApi(() => ({}));
    await openInBarcodeMode(ActionSearchCamera);
    await scan('W7_1', 'code128');
    const requestCount = requests.length;
    await scan('W7_1', 'code128');
    expect(requests).toHaveLength(requestCount);
    expect(getMessages()).toEqual([FAILED]);
    mockApi(respondToAll);
    await scan('W7_1', 'code128');
    expect(getOpened()).toHaveLength(1);
  });

  it.each([
    ['bottle', '0000010001', 'code39', { initialSearch: 'Quill', upcSearchiWines: '7', iBottle: '10001' }],
    ['product', '3410000001230', 'ean13', { initialSearch: '3410000001230' }],
  ])("finds the member's own bottles by the code of a %s without a response", async (_, text, type, expected) => {
    const UPCInfo = JSON.stringify([{ UPCCode: '3410000001230' }]);
    const rows = [{ iBottle: 10001, iWine: 7, Wine: 'Quill', Vintage: 2015, BottleState: 1, UPCInfo }];
    mockApi(() => ({ status: 200, body: { Results: rows } }));
    await appStore.dispatch(fetchBottlesThunk());
    mockApi(() => ({ hangs: true }));
    await openInBarcodeMode(ActionSearchCamera);
    await scan(text, type);
    await advanceTimers(5000);
    expect(getOpened()).toEqual([
      [ROUTES.CONSUME_BOTTLES_ACTION_SEARCH, expect.objectContaining(expected), 'dismissTo'],
    ]);
  });

  it('keeps the photo for a retry, and the mode for the next camera', async () => {
    mockApi(() => ({}));
    await open(ActionSearchCamera, 'initialSearchCameraMode=label&flow=addBottles');
    await photograph();
    expect(getMessages()).toEqual([FAILED]);
    expect(getOpened()).toEqual([]);

    mockApi(respondToAll);
    await press('Confirm');
    const result = expect.objectContaining({ key: '3', iCapture: '3', initialSearchMethod: 'label' });
    expect(getOpened()).toEqual([[ROUTES.ADD_BOTTLES_ACTION_SEARCH, result, 'dismissTo']]);

    await press('Retake');
    await press('Barcode');
    screen.unmount();
    expect(selectDefaultSearchCameraMode(appStore.getState())).toBe('barcode');
  });
});
