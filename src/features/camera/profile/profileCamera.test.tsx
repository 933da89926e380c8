import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { apiClient } from '@/api/client/apiClient';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { press } from '@/design-system/testing/openScreens';
import { wrapWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { photoLibrary } from '@/platform/photoLibrary';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';

import { getCropFrame, getCropImageConfig, getFitScale, getTranslateBoundaries, clampToFrame } from './circleCrop';
import { ProfileImageCamera } from './ProfileImageCamera';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

describe('the circle', () => {
  const photo = { width: 3000, height: 4000 };
  const frame = getCropFrame({ width: 400, height: 622, y: 48 }, 800);
  const fit = getFitScale(photo, frame);

  it('is inside the photo from the start', () => {
    expect(frame.diameter).toBe(360);
    expect(fit).toBeCloseTo(0.121);
    const bounds = getTranslateBoundaries(photo, frame, fit);
    expect(bounds.minY).toBeCloseTo(-1242.3, 1);
    expect(bounds.maxY).toBeCloseTo(-217.51, 1);
    const { originX, originY, width, height } = getCropImageConfig(
      photo,
      frame,
      fit,
      clampToFrame(photo, frame, fit, { x: 0, y: 0 }),
    );
    expect([originX, originY, width, height].map(Math.round)).toEqual([12, 0, 2975, 2975]);
  });

  it.each([
    ['right and down', 9000, [0, 0]],
    ['left and up', -9000, [2000, 3000]],
  ])('stops a move %s at the edge of the photo', (_, distance, origin) => {
    const scale = 0.36;
    const place = clampToFrame(photo, frame, scale, { x: distance, y: distance });
    const { originX, originY, width } = getCropImageConfig(photo, frame, scale, place);
    expect([originX, originY, width].map(Math.round)).toEqual([...origin, 1000]);
  });

  it('fits a tablet in landscape', () => {
    const { top, diameter } = getCropFrame({ width: 1024, height: 500, y: 90 }, 768);
    expect(diameter).toBe(450);
    expect(top + diameter).toBeLessThanOrEqual(500);
  });
});

const UPLOAD = 'put /images/profile/photo';
const image = { uri: 'file:///a.jpg', width: 3000, height: 4000 };
const screens = {
  _layout: () => <Stack />,
  home: () => null,
  'profile/editProfileImage': () => null,
  profileImageCamera: ProfileImageCamera,
};

let responses: Record<string, MockResponse>;
let requests: SentRequest[];

async function open(params: string) {
  const app = renderRouter(screens, { initialUrl: '/profile/editProfileImage', wrapper: wrapWith(appStore) });
  act(() => router.push(`/profileImageCamera?${params}`));
  await flushTimers();
  return app;
}

const chosen = `previewMode=true&image=${encodeURIComponent(JSON.stringify(image))}`;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(photoLibrary, 'pickPictures').mockResolvedValue([image]);
  responses = {};
  requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
});

it('keeps the photo when the upload fails, and returns to the profile photo once it succeeds', async () => {
  responses[UPLOAD] = { status: 500 };
  const app = await open(chosen);
  const area = screen.getByTestId('crop-area');
  fireEvent(area, 'layout', { nativeEvent: { layout: { x: 0, y: 48, width: 400, height: 622 } } });
  await press(screen.getByTestId('savePicture'));
  await press(screen.getByText('Confirm'));
  expect(getMessages()).toEqual([expect.any(String), expect.stringMatching(/^There was an error saving your image/)]);

  responses = {};
  await press(screen.getByText('Confirm'));
  expect(requests.filter(({ request }) => request === UPLOAD)).toHaveLength(2);
  expect(app.getPathname()).toBe('/profile/editProfileImage');
  expect(JSON.parse(String(app.getSearchParams().image))).toMatchObject({ uri: 'file:///a.jpg#edited#edited' });
});

it.each([
  ['in time', 'old.jpg', []],
  ['too late, with a message', 'new.jpg', ['Your new profile photo had already been saved.']],
])('aborts the upload when the member closes the photo: %s', async (_, ProfilePhotoUrl, expected) => {
  responses['get /my/profile'] = { body: { iUser: 1, ProfilePhotoUrl: 'old.jpg' } };
  await appStore.dispatch(fetchMyProfileThunk());
  responses['get /my/profile'] = { body: { iUser: 1, ProfilePhotoUrl } };
  const put = jest.spyOn(apiClient, 'put');
  responses[UPLOAD] = { hangs: true };
  const app = await open(chosen);
  const area = screen.getByTestId('crop-area');
  fireEvent(area, 'layout', { nativeEvent: { layout: { x: 0, y: 48, width: 400, height: 622 } } });
  await press(screen.getByTestId('savePicture'));
  await press(screen.getByText('Confirm'));
  const signal = put.mock.calls[0]?.[2]?.signal;
  expect(signal?.aborted).toBe(false);

  await press(screen.getByLabelText('close'));
  expect(signal?.aborted).toBe(true);
  expect(app.getPathname()).toBe('/profile/editProfileImage');
  expect(getMessages()).toEqual(expected);
});

it('returns from a selected photo to the previous screen', async () => {
  const app = await open(chosen);
  expect(screen.queryByLabelText('rotate camera')).toBeNull();
  await press(screen.getByLabelText('close'));
  expect(app.getPathname()).toBe('/profile/editProfileImage');
});

it.each(['take picture', 'select from your photos'])('returns from the photo of "%s" to the camera', async (label) => {
  const app = await open('previewMode=false');
  await press(screen.getByLabelText(label));
  expect(screen.getByText('Pinch and zoom image to crop.')).toBeOnTheScreen();
  await press(screen.getByLabelText('close'));
  expect(screen.getByLabelText('rotate camera')).toBeOnTheScreen();
  await press(screen.getByLabelText('close'));
  expect(app.getPathname()).toBe('/profile/editProfileImage');
});
