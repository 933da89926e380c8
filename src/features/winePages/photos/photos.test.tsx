import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { mockApi } from '@/api/testing/mockApi';
import { ROUTES } from '@/constants/routes';
import { testCancelButton, testConfirmButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { sendMessage } from '@/store/messages/sendMessage';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { selectWineById } from '@/store/wines/winesSlice';
import { appStore } from '@/store/testing/appStore';

import { getVisiblePhoto } from './galleryLayout';
import { WinePhotoGalleryScreen } from './WinePhotoGalleryScreen';

let mockParams = {};
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) =>
    jest.requireActual<typeof import('react')>('react').useEffect(effect, [effect]),
  usePathname: () => '/wine/winePhotoGallery',
  useRouter: () => ({}),
}));
const mockMe = 7;
jest.mock('@/store/members/usersSlice', () => ({
  ...jest.requireActual('@/store/members/usersSlice'),
  selectUserId: () => mockMe,
}));

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each([
  ['a swipe to the next one', 402, 400, 2],
  ['a swipe to the one before', 398, 400, 0],
  ['a scroll that ends slightly past the page', 400.5, 300, 1],
  ['a scroll that ends slightly before the page', 399.6, 500, 1],
])('finds the visible photo after %s', (_, offset, lastOffset, index) => {
  expect(getVisiblePhoto(offset, lastOffset, 400)).toBe(index);
});

const createImage = (LabelId: number, iUploadUser?: number, Vintage = 2015) =>
  ({ LabelId, iUploadUser, Vintage, ImageUrl: `${LabelId}.jpg`, ImageType: 'image/jpeg' }) as LabelImage;

async function open(iWine: number, images: LabelImage[], params = {}) {
  let removal = 200;
  const requests = mockApi(({ request }) =>
    request.startsWith('delete') ? { status: removal } : { status: 200, body: { iWine, LabelImages: images } },
  );
  await appStore.dispatch(fetchWineByIdThunk(iWine));
  mockParams = { iWine: String(iWine), vintage: '2015', ...params };
  renderWith(appStore, <WinePhotoGalleryScreen />);
  return { requests, failRemovals: () => (removal = 500) };
}

it('stays at the last photo of a turned tablet, which moves before its page gets wider', async () => {
  await open(5, [createImage(51), createImage(52)], { initialLabelId: '52' });
  const { width } = Dimensions.get('window');
  const scroll = (x: number, frameWidth: number) =>
    fireEvent.scroll(screen.getAllByLabelText('Photo 2 of 2')[0]!, {
      nativeEvent: {
        contentOffset: { x },
        layoutMeasurement: { width: frameWidth },
        contentSize: { width: 2 * width },
      },
    });
  scroll(0.4 * width, 1.6 * width);
  expect(screen.getByRole('button', { name: 'Photo 2 of 2', selected: true })).toBeOnTheScreen();
  scroll(0, width);
  expect(screen.getByRole('button', { name: 'Photo 1 of 2', selected: true })).toBeOnTheScreen();
});

const remove = async () => {
  fireEvent.press(screen.getByText('Remove'));
  fireEvent.press(screen.getByTestId(testConfirmButton));
  await waitFor(() => expect(screen.queryByText('Remove your label?')).toBeNull());
};

it('lets members remove their own photos and report those of others', async () => {
  const { requests } = await open(1, [createImage(11, undefined), createImage(12, 8, 1001), createImage(13, mockMe)], {
    initialLabelId: '12',
  });
  expect(screen.getByText('Label borrowed from Non-Vintage')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Report'));
  const reportInformation =
    '{"type":"labelImage","iWine":"1","labelId":"12","imageUrl":"12.jpg","iUploadUser":"8","imageType":"image/jpeg"}';
  expect(openRoute).toHaveBeenCalledWith(ROUTES.REPORT_SUBSHEET, { reportInformation });

  screen.unmount();
  mockParams = { iWine: '1', initialLabelId: '13' };
  renderWith(appStore, <WinePhotoGalleryScreen />);
  await remove();
  await waitFor(() => expect(selectWineById(appStore.getState(), 1)?.LabelImages).toHaveLength(2));
  expect(requests.at(-1)?.request).toBe('delete /images/wine/1/labels/13');
  // The photo was the last one, so the one before it shows.
  expect(screen.getByText('Report')).toBeOnTheScreen();
});

it('keeps a photo if its removal fails, and asks for a new one once the last is removed', async () => {
  const { failRemovals } = await open(2, [createImage(21, mockMe)]);
  failRemovals();
  await remove();
  const getMessages = () => jest.mocked(sendMessage).mock.calls.map(([{ message }]) => message);
  await waitFor(() => expect(getMessages()).toEqual(['There was an error removing your label.']));

  mockApi(() => ({ status: 200 }));
  await remove();
  await screen.findByText('Add your label?');
  expect(getMessages().at(-1)).toBe('Your label has been removed.');
});

it('asks for a label only if the wine has loaded without any', async () => {
  await open(3, []);
  expect(screen.getByText('Add your label?')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId(testCancelButton));
  await waitFor(() => expect(screen.queryByText('Add your label?')).toBeNull());
  fireEvent.press(screen.getByText('Add Label'));
  expect(openRoute).toHaveBeenCalledWith(ROUTES.ADD_WINE_IMAGE, { iWine: '3', vintage: '2015' });

  screen.unmount();
  mockApi(() => ({}));
  mockParams = { iWine: '4' };
  renderWith(appStore, <WinePhotoGalleryScreen />);
  await screen.findByText('Try Again');
  expect(screen.queryByText('Add your label?')).toBeNull();
});
