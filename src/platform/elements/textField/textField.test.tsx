import BottomSheet, { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { TextInput } from 'react-native';

import { TextField } from '.';

jest.unmock('@gorhom/bottom-sheet');

it('reports its focus to the sheet, which then avoids the keyboard', () => {
  const getTarget = jest.fn<number | undefined, []>();
  function SheetContent() {
    const { animatedKeyboardState } = useBottomSheetInternal();
    getTarget.mockImplementation(() => animatedKeyboardState.get().target);
    return <TextField value="in a sheet" />;
  }
  render(
    <>
      <TextField value="on a page" />
      <BottomSheet snapPoints={['50%']}>
        <SheetContent />
      </BottomSheet>
    </>,
  );
  expect(screen.getByDisplayValue('on a page')).toBeOnTheScreen();

  fireEvent(screen.getByDisplayValue('in a sheet'), 'focus', { nativeEvent: { target: 7 } });
  expect(getTarget()).toBe(7);
  fireEvent(screen.getByDisplayValue('in a sheet'), 'blur', { nativeEvent: { target: 7 } });
  expect(getTarget()).toBeUndefined();
});

it('blurs when it is removed, so that the keyboard closes', () => {
  const field = createRef<TextInput>();
  render(<TextField ref={field} />);
  const { blur } = field.current!;
  screen.unmount();
  expect(blur).toHaveBeenCalledTimes(1);
});
