import BottomSheet, { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { render, screen } from '@testing-library/react-native';

import { TextField } from '.';

jest.unmock('@gorhom/bottom-sheet');

it('uses `BottomSheetTextInput` inside a sheet, so that the sheet avoids the keyboard', () => {
  render(
    <>
      <TextField value="on a page" />
      <BottomSheet snapPoints={['50%']}>
        <TextField value="in a sheet" />
      </BottomSheet>
    </>,
  );
  const inSheets = screen.UNSAFE_getAllByType(BottomSheetTextInput as never);
  expect(inSheets.map(({ props }) => props.value)).toEqual(['in a sheet']);
  expect(screen.getByDisplayValue('on a page')).toBeOnTheScreen();
});
