import { renderHook } from '@testing-library/react-native';
import { TextInput, type ScrollView, type Text } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

import { useScrollToFields } from './useScrollToFields';

const createElementAt = <Element>(top: number, height: number) =>
  ({ isConnected: true, getBoundingClientRect: () => ({ top, bottom: top + height, height }) }) as Element;

type Field = ReturnType<typeof TextInput.State.currentlyFocusedInput>;
const field = createElementAt<Field>(300, 40);
const longField = createElementAt<Field>(300, 150);

/** Shows errors in a form that is scrolled by 600 points below a header of 64, then opens the keyboard. */
async function showErrorsAt(places: number[], focused?: Field, isInForm = true) {
  const scrollTo = jest.fn();
  const watchOpening = jest.spyOn(softKeyboard, 'watchOpening').mockReturnValue(() => {});
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(focused as Field);
  const { current: form } = renderHook(() => useScrollToFields()).result;
  const showHeight = (height: number) => {
    const frame = { ...createElementAt<object>(64, height), contains: () => isInForm, scrollTop: 600 };
    form.scrollView.current = { getNativeScrollRef: () => frame, scrollTo } as unknown as ScrollView;
  };
  showHeight(500);
  places.forEach((top) => form.showError(createElementAt<Text>(top, 16)));
  await Promise.resolve();
  const before = scrollTo.mock.lastCall;
  scrollTo.mockClear();
  showHeight(280);
  watchOpening.mock.lastCall![0]();
  return [before, scrollTo.mock.lastCall].map((call) => call?.[0].y as number | undefined);
}

it.each([
  // The last one is in view, but its field is behind the header.
  ['the first one if none is visible with its field', [600, -136, 100], undefined, 118],
  ['none if one is visible', [-136, 300], undefined, undefined],
  ['the focused field, which an error above has pushed down', [100], createElementAt<Field>(540, 40), 846],
])('scrolls to errors that appear: %s', async (_, places, focused, y) => {
  expect((await showErrorsAt(places, focused))[0]).toBe(y);
});

it.each([
  ['not to a visible field', [], field, true, undefined],
  ['to a field with a covered error', [344], field, true, 708],
  ['to a covered field, not to errors elsewhere', [-136], longField, true, 771],
  ['not to a field that is higher than the form', [], createElementAt<Field>(40, 400), true, undefined],
  ['not to a field on another screen', [], longField, false, undefined],
])('once the keyboard has opened, scrolls %s', async (_, places, focused, isInForm, y) => {
  expect(await showErrorsAt(places, focused, isInForm)).toEqual([undefined, y]);
});
