import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderWith } from '@/design-system/testing/renderWith';
import { dropdownSlice } from '@/store/collection/dropdownSlice';

import { ConsumptionNoteInput } from './ConsumptionNoteInput';
import { PurchaseNoteInput } from './PurchaseNoteInput';

jest.mock('expo-router', () => ({ usePathname: () => '/bottles/addBottles' }));

it.each([
  ['purchase-note-input', 255, PurchaseNoteInput],
  ['consumption-note-input', 512, ConsumptionNoteInput],
])('reports the text of %s, with at most %d characters, once it is saved', (testID, maxLength, Input) => {
  const onChange = jest.fn();
  function Field() {
    const [note, setNote] = useState('');
    return (
      <Input
        onChange={(text) => {
          setNote(text);
          onChange(text);
        }}
        value={note}
      />
    );
  }
  renderWith({ dropdown: dropdownSlice.reducer }, <Field />);
  fireEvent.press(screen.getByTestId(`${testID}-button`));
  expect(screen.getByTestId(testID)).toHaveProp('maxLength', maxLength);
  fireEvent.changeText(screen.getByTestId(testID), 'Order 12\n\n');
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Save'));
  expect(onChange.mock.calls).toEqual([['Order 12']]);
  expect(screen.getByText('Order 12')).toBeOnTheScreen();
});
