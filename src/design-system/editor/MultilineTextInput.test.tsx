import BottomSheet from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PaperProvider } from 'react-native-paper';

import { IntlForTests } from '@/localisation/IntlForTests';
import { logoutThunk } from '@/store/session/sessionThunks';
import { store } from '@/store/store';

import { MultilineTextInput } from './MultilineTextInput';
import { MultilineTextInputSheetProvider } from './MultilineTextInputSheetProvider';

const onChangeText = jest.fn();

function Form({ start }: { start?: string }) {
  const [note, setNote] = useState(start);
  const save = (text: string) => {
    onChangeText(text);
    setNote(text);
  };
  return <MultilineTextInput label="Note" maxLength={512} onChangeText={save} testID="note" value={note} />;
}

const open = (start?: string) => {
  render(
    <IntlForTests>
      <PaperProvider>
        <MultilineTextInputSheetProvider>
          <Form start={start} />
        </MultilineTextInputSheetProvider>
      </PaperProvider>
    </IntlForTests>,
  );
  fireEvent.press(screen.getByTestId(start ? 'note-edit-button' : 'note-button', { includeHiddenElements: true }));
};
const input = () => screen.queryByTestId('note');
const type = (text: string) => fireEvent.changeText(screen.getByTestId('note'), text);
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

it('edits the text in a sheet and shows it once it is saved', async () => {
  open();
  expect(screen.getByText('0/512')).toBeVisible();
  expect(input()).toHaveProp('autoFocus', true);
  type('Needs air');
  await press('Save');
  expect(onChangeText).toHaveBeenCalledWith('Needs air');
  expect(input()).toBeNull();
  expect(screen.getByText('Needs air')).toBeVisible();
  expect(screen.getByText('Edit')).toBeVisible();
});

it('saves an unchanged text too', async () => {
  open('Old');
  await press('Save');
  expect(onChangeText).toHaveBeenCalledWith('Old');
});

it('closes without asking if nothing has changed', () => {
  open();
  fireEvent.press(screen.getByLabelText('close'));
  expect(input()).toBeNull();
});

it('asks before it discards changes', async () => {
  open('Old');
  // Swiping the sheet down would close it without asking.
  expect(screen.UNSAFE_getByType(BottomSheet).props.enablePanDownToClose).toBe(false);
  type('New');
  fireEvent.press(screen.getByLabelText('close'));
  await press('Finish Editing');
  expect(input()).toBeOnTheScreen();

  await act(async () => new Promise((resolve) => setTimeout(resolve, 600)));
  fireEvent.press(screen.getByLabelText('close'));
  await press('Leave');
  expect(input()).toBeNull();
  expect(onChangeText).not.toHaveBeenCalled();
  expect(screen.getByText('Old')).toBeVisible();
});

it('closes when the member is signed out', () => {
  open('Old');
  type('New');
  act(() => void store.dispatch(logoutThunk.fulfilled(undefined, '')));
  expect(input()).toBeNull();
});
