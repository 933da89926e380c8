import { fireEvent, screen } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { openRoute } from '@/navigation/testing/openRoute';
import { photoLibrary } from '@/platform/photoLibrary';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { startSlices } from '@/store/testing/startSlices';

import { EditProfileImage } from './EditProfileImage';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const REMOVE = 'remove profile image';
const OLD = 'https://photos.example/old.jpg';
const image = { uri: 'blob:new', width: 30, height: 20 };

async function open(profile: object = {}, params = '') {
  const store = startSlices({ users: userSlice.reducer });
  store.dispatch(
    manuallyUpdateMyProfile({ iUser: 3, Name: 'Ada', isEmailValid: true, ProfilePhotoUrl: OLD, ...profile }),
  );
  await openScreens({ image: EditProfileImage }, store, `/image${params}`);
}

const getPhoto = () => screen.queryByLabelText('profile image')?.props.source;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  openRoute.mockClear();
});

it.each([
  [
    'opens a picked photo in the preview of the camera',
    async () => [image],
    true,
    [['profileImageCamera', expect.anything()]],
    undefined,
  ],
  ['changes nothing if the picker is closed', async () => [], true, [], undefined],
  ['offers the settings without access to the gallery', async () => [image], false, [], 'Gallery Access Needed'],
  ['shows an error after a failure', () => Promise.reject(new Error('Full')), true, [], 'Sorry, something went wrong'],
])('%s', async (_, pickPictures, isAllowed, opened, alert) => {
  jest.spyOn(photoLibrary, 'requestPermission').mockResolvedValue(isAllowed);
  jest.spyOn(photoLibrary, 'pickPictures').mockImplementation(pickPictures);
  await open();
  await press('Select Image');
  expect(openRoute.mock.calls).toEqual(opened);
  if (opened.length) {
    expect(openRoute.mock.lastCall[1]).toEqual({ image: JSON.stringify(image), previewMode: 'true' });
  }
  if (alert) expect(screen.getByText(alert)).toBeOnTheScreen();
});

it('removes the photo, even one just uploaded, once the service has deleted it', async () => {
  let status = 500;
  mockApi(({ request }) => (request.startsWith('delete') ? { status } : {}));
  await open({}, `?image=${encodeURIComponent(JSON.stringify(image))}`);
  expect(JSON.stringify(getPhoto())).toContain(image.uri);
  fireEvent(screen.getByLabelText('profile image'), 'error', { nativeEvent: {} });
  expect(JSON.stringify(getPhoto())).toContain(OLD);
  await press(screen.getByLabelText(REMOVE));
  await press('Continue');
  expect(jest.mocked(sendMessage).mock.lastCall?.[0].message).toBe('Error when deleting profile photo');
  expect(getPhoto()).toBeDefined();
  status = 200;
  await press('Continue');
  expect(screen.queryByText('Continue')).toBeNull();
  expect(getPhoto()).toBeUndefined();
  expect(screen.queryByLabelText(REMOVE)).toBeNull();
});

it('disables changes for members without a verified address', async () => {
  await open({ isEmailValid: false });
  expect(getPhoto()).toBeDefined();
  expect(screen.queryByLabelText(REMOVE)).toBeNull();
  await press('Take Photo');
  expect(openRoute).not.toHaveBeenCalled();
});
