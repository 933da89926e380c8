import { renderHook, waitFor } from '@testing-library/react-native';
import { TextInput, type ScrollView, type Text, type View } from 'react-native';

import { useScrollToErrors } from './useScrollToErrors';

const createElementAt = <Element>(top: number, height: number) =>
  ({ measureInWindow: (callback: (...place: number[]) => void) => callback(0, top, 400, height) }) as Element;

// The form is scrolled by 600 points and shows 500 of them below a header.
function showErrorsAt(...places: number[]) {
  const scrollTo = jest.fn();
  const content = { current: createElementAt<View>(64 - 600, 1200) };
  const { current: form } = renderHook(() => useScrollToErrors(content)).result;
  form.scrollView.current = { getNativeScrollRef: () => createElementAt(64, 500), scrollTo } as unknown as ScrollView;
  places.forEach((top) => form.showError(createElementAt<Text>(top, 16)));
  return scrollTo;
}

it('scrolls to the first error if none is visible with its field', async () => {
  // The last one is in view, but its field is behind the header.
  const scrollTo = showErrorsAt(600, -136, 100);
  await waitFor(() => expect(scrollTo).toHaveBeenCalledWith({ animated: true, y: 400 - 250 }));
});

it('doesn’t scroll if one error is visible', async () => {
  const scrollTo = showErrorsAt(-136, 300);
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(scrollTo).not.toHaveBeenCalled();
});

it('keeps the focused field and its error visible when errors appear', async () => {
  const focused = createElementAt<ReturnType<typeof TextInput.State.currentlyFocusedInput>>(500, 40);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(focused);
  // Above the field, which it pushes to the lower edge.
  const scrollTo = showErrorsAt(300);
  await waitFor(() => expect(scrollTo).toHaveBeenCalledWith({ animated: true, y: 1076 - 250 }));
});
