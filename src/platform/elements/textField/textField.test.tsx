import BottomSheet, { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { render, screen } from '@testing-library/react-native';

import { TextField } from '.';

jest.unmock('@gorhom/bottom-sheet');

it('has a sheet make room for the keyboard wherever it stands in one', () => {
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
