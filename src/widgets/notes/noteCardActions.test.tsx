import '@/navigation/testing/mockRouter';

import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import { startSlices } from '@/store/testing/startSlices';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { advanceTimers } from '@/design-system/testing/timers';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { track } from '@/analytics/testing/track';
import type { WineReview } from '@/api/records/note';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottomSheetModalContext } from '@/design-system/sheets/choices/BottomSheetModalContext';
import type { ActionMenuItemProps, SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { preferencesSlice, setLocale } from '@/store/preferences/preferencesSlice';
import { sendMessage } from '@/store/messages/sendMessage';

import { TastingNoteActionMenuButton } from './TastingNoteActionMenuButton';
import { useTranslate } from './useTranslate';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const store = startSlices({ preferences: preferencesSlice.reducer, users: () => ({ myProfile: {} }) });
let options: ActionMenuItemProps[] = [];
const openModal = (request: SelectSheetRequest) => {
  if (request.type === 'ActionMenu') options = [...(request.options ?? [])];
};

const note = { iNote: 7, iWine: 5, iUser: 3, Name: 'Ada', TastingNotes: 'Smoky', AllowComments: true } as WineReview;

const respondWith = (response: MockResponse) => mockApi(() => ({ status: 200, ...response }));

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(openedScreen, { pathname: '/activityLanding', params: {} });
});
afterEach(() => jest.useRealTimers());

describe('the menu of a note', () => {
  function openMenu(props: Partial<React.ComponentProps<typeof TastingNoteActionMenuButton>> = {}) {
    renderWith(
      store,
      <BottomSheetModalContext value={{ openModal }}>
        <TastingNoteActionMenuButton note={note} wineId={5} {...props} />
      </BottomSheetModalContext>,
    );
    fireEvent.press(screen.getByLabelText('open review action menu'));
    return options;
  }
  const choose = (menu: ActionMenuItemProps[], label: string) =>
    act(() => menu.find((option) => option.label === label)?.onPress?.());

  const { AllowComments, ...silent } = note;

  it.each([
    [{ isAuthor: true }, ['Share', 'Edit', 'Delete']],
    [{}, ['Share', 'Add Comment', 'Vote as Helpful', 'Report an issue']],
    [
      { note: { ...note, AllowComments: false }, allowComments: true, helpful: true },
      ['Share', 'Remove Helpful Vote', 'Report an issue'],
    ],
    [
      { note: silent as WineReview, allowComments: true },
      ['Share', 'Add Comment', 'Vote as Helpful', 'Report an issue'],
    ],
  ])('offers, with %j: %j', (props, labels) => {
    expect(openMenu(props).map(({ label }) => label)).toEqual(labels);
  });

  it('opens the comments, or calls the override of the screen', () => {
    choose(openMenu(), 'Add Comment');
    expect(openRoute).toHaveBeenCalledWith('wine/tastingNoteComments', {
      iWine: '5',
      iNote: '7',
      focusCommentInput: 'true',
    });
    const addCommentActionMenuOverride = jest.fn();
    screen.unmount();
    choose(openMenu({ addCommentActionMenuOverride }), 'Add Comment');
    expect(addCommentActionMenuOverride).toHaveBeenCalledTimes(1);
    expect(openRoute).toHaveBeenCalledTimes(1);
  });

  async function confirmDeletion() {
    const menu = openMenu({ isAuthor: true });
    choose(menu, 'Delete');
    await advanceTimers(199);
    choose(menu, 'Delete');
    await advanceTimers(199);
    expect(screen.queryByText('Delete Review?')).toBeNull();
    await advanceTimers(1);
    fireEvent.press(screen.getByText('Delete'));
    await advanceTimers(0);
  }

  it.each([undefined, 'true'])('deletes a note, and closes the screen if its params say so: %s', async (leaves) => {
    if (leaves) openedScreen.params = { shouldNavigateBackOnDelete: leaves };
    const requests = respondWith({});
    await confirmDeletion();
    expect(requests.map(({ request }) => request)).toEqual(['delete /wines/5/notes/7']);
    expect(sendMessage).toHaveBeenCalledWith(
      expect.objectContaining({ message: 'Successfully deleted tasting note.' }),
    );
    expect(screen.queryByText('Delete Review?')).toBeNull();
    expect(goBack).toHaveBeenCalledTimes(leaves ? 1 : 0);
  });

  it('keeps the dialog open when the deletion fails', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    respondWith({ status: 500 });
    await confirmDeletion();
    expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ type: 'error' }));
    expect(screen.getByText('Delete Review?')).toBeOnTheScreen();
  });
});

describe('the translation of a note', () => {
  const translated = (text: string) => [{ detectedLanguage: { language: 'en', score: 1 }, translations: [{ text }] }];
  const startTranslating = () => renderHook(() => useTranslate({ text: 'Smoky' }), { wrapper: wrapWith(store) }).result;

  it('is fetched once and can be undone', async () => {
    store.dispatch(setLocale('pt-BR'));
    const requests = respondWith({ body: translated('Defumado') });
    const result = startTranslating();
    expect(result.current).toMatchObject({ translation: 'Smoky', numberOfLines: 6 });
    for (const translation of ['Defumado', 'Smoky', 'Defumado']) {
      await act(() => result.current.onPressTranslate());
      expect(result.current).toMatchObject({ translation, numberOfLines: undefined, isLoading: false });
    }
    expect(requests.map(({ body }) => JSON.parse(String(body)))).toEqual([{ text: 'Smoky', lang: 'pt' }]);
    expect(track.mock.calls.map(([event]) => event)).toEqual([
      'press translate',
      'translation response',
      'press untranslate',
      'press translate',
    ]);
  });

  it.each([
    ['the request fails', { status: 500 }, 1],
    ['the language is unknown', { body: [{ translations: [{ text: 'x' }] }] }, 0],
    ['the response is empty', { body: [] }, 0],
  ])('leaves the note as it is when %s', async (_, response, messages) => {
    jest.spyOn(console, 'warn').mockImplementation();
    respondWith(response);
    const result = startTranslating();
    await act(() => result.current.onPressTranslate());
    expect(result.current).toMatchObject({ translation: 'Smoky', numberOfLines: 6, isLoading: false });
    expect(sendMessage).toHaveBeenCalledTimes(messages);
  });
});
