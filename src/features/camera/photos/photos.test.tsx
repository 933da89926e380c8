import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack, useLocalSearchParams } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { press } from '@/design-system/testing/openScreens';
import { wrapWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { photoLibrary } from '@/platform/photoLibrary';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';
import { selectWineById } from '@/store/wines/winesSlice';

import { AddWineImageCameraScreen } from './AddWineImageCameraScreen';
import { ReportAnIssueCameraScreen } from './ReportAnIssueCameraScreen';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const UPLOAD = 'post /images/wine/5/labels';
const GALLERY = '/wine/winePhotoGallery?iWine=5';
const added = { FileName: 'new', iLabel: 51, iWine: 5 };
const photos = ['a', 'b'].map((name) => ({ uri: `file:///${name}.jpg`, width: 4000, height: 3000 }));

const Params = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

const screens = {
  _layout: () => <Stack />,
  home: () => null,
  'wine/winePhotoGallery': () => null,
  reportAnIssue: Params,
  addWineImageCamera: AddWineImageCameraScreen,
  reportAnIssueCamera: ReportAnIssueCameraScreen,
};

let responses: Record<string, MockResponse>;
let requests: SentRequest[];

const getLabels = () => selectWineById(appStore.getState(), 5)?.LabelImages;

async function open(below: string, path: string) {
  const app = renderRouter(screens, { initialUrl: below, wrapper: wrapWith(appStore) });
  act(() => router.push(path));
  await flushTimers();
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(photoLibrary, 'pickPictures').mockResolvedValue(photos);
  responses = {
    'get /wines/5': { body: { iWine: 5, Wine: 'Quill', Vintage: 2015, LabelImages: [{ LabelId: 50 }] } },
    [UPLOAD]: { body: { data: added } },
  };
  requests = mockApi(({ request }) => ({ status: 200, ...responses[request] }));
});

describe('a label', () => {
  it('is kept for a retry when the upload fails, and is the first in the gallery once added', async () => {
    responses[UPLOAD] = { body: { data: { ...added, FileName: '' } } };
    const app = await open('/home', '/addWineImageCamera?iWine=5&vintage=2015');
    await press(screen.getByLabelText('select from your photos'));
    await press('Confirm');
    expect(getMessages()).toEqual(['There was an error adding your label.']);
    expect(getLabels()).toHaveLength(1);

    responses[UPLOAD] = { body: { data: added } };
    await press('Confirm');
    expect(getMessages()).toHaveLength(2);
    expect(getLabels()).toMatchObject([{ LabelId: 51, ImageUrl: 'file:///a.jpg#edited' }, { LabelId: 50 }]);
    expect(app.getPathnameWithParams()).toBe('/wine/winePhotoGallery?iWine=5&vintage=2015&initialLabelId=51');
    act(() => router.back());
    expect(app.getPathname()).toBe('/home');
  });

  it('is published once, even if "Confirm" is pressed again before the camera closes', async () => {
    await open('/home', '/addWineImageCamera?iWine=5');
    await press(screen.getByLabelText('select from your photos'));
    const confirm = screen.getByText('Confirm');
    fireEvent.press(confirm);
    // The camera closes once it is focused again.
    act(() => router.push('/reportAnIssue'));
    await flushTimers();
    fireEvent.press(confirm);
    await flushTimers();
    expect(requests.filter(({ request }) => request === UPLOAD)).toHaveLength(1);
  });

  it('can be added to a wine that failed to load', async () => {
    responses['get /wines/6'] = { status: 500 };
    responses['post /images/wine/6/labels'] = { body: { data: { ...added, iWine: 6 } } };
    const app = await open('/home', '/addWineImageCamera?iWine=6');
    await press(screen.getByLabelText('select from your photos'));
    await press('Confirm');
    expect(app.getPathname()).toBe('/wine/winePhotoGallery');
  });

  it.each([
    ['to the gallery of the wine', '/home', '?iWine=5', GALLERY],
    ['back to the photo in the gallery', `${GALLERY}&initialLabelId=50`, '?iWine=5', `${GALLERY}&initialLabelId=50`],
    ['back when there is no wine', '/home', '', '/home'],
  ])('camera that is closed goes %s', async (_, below, params, path) => {
    const app = await open(below, `/addWineImageCamera${params}`);
    await press(screen.getByLabelText('close'));
    expect(app.getPathnameWithParams()).toBe(path);
    expect(requests.map(({ request }) => request)).not.toContain(UPLOAD);
  });
});

describe('a report', () => {
  it('receives all selected photos together, and keeps its other params', async () => {
    const app = await open('/reportAnIssue?reportInformation=7', '/reportAnIssueCamera');
    await press(screen.getByLabelText('select from your photos'));
    expect(app.getPathname()).toBe('/reportAnIssue');
    expect(app.getSearchParams()).toEqual({
      reportInformation: '7',
      attachmentUris: 'file:///a.jpg#edited,file:///b.jpg#edited',
    });
  });

  it('receives a new photo once it is confirmed', async () => {
    const app = await open('/reportAnIssue', '/reportAnIssueCamera');
    await press(screen.getByLabelText('take picture'));
    await press('Retake');
    await press(screen.getByLabelText('take picture'));
    await press('Confirm');
    expect(app.getSearchParams()).toEqual({ attachmentUris: 'file:///a.jpg#edited' });
  });
});
