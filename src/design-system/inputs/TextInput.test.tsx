import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Dimensions } from 'react-native';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';

import { SearchInput } from './SearchInput';
import { TextInput, type TextInputProps } from './TextInput';

const field = () => screen.getByTestId(/field|search-input/);
const open = (element: ReactElement) => render(element, { wrapper: IntlForTests });
const ui = (props: TextInputProps) => <TextInput testID="field" {...props} />;
const type = (text: string) => fireEvent.changeText(field(), text);

describe('the shown text', () => {
  it('follows the value until the member types, and is passed on at blur', () => {
    const onBlur = jest.fn();
    open(ui({ value: '', onBlur }));
    screen.rerender(ui({ value: 'Cellar', onBlur }));
    screen.rerender(ui({ value: 'Kitchen', onBlur }));
    expect(field()).toHaveDisplayValue('Kitchen');
    fireEvent(field(), 'blur');

    type('Kitchen shelf');
    screen.rerender(ui({ value: 'Garage', onBlur }));
    expect(field()).not.toHaveDisplayValue('Garage');
    fireEvent(field(), 'blur');
    expect(onBlur.mock.calls).toEqual([['Kitchen'], ['Kitchen shelf']]);
  });

  it('keeps its first value unless the input is controlled', () => {
    open(ui({ value: 'Cellar' }));
    screen.rerender(ui({ value: 'Kitchen' }));
    expect(field()).toHaveDisplayValue('Cellar');
    screen.rerender(ui({ value: 'Kitchen', alwaysPassByValue: true }));
    expect(field()).toHaveDisplayValue('Kitchen');
  });

  it("is kept when the system's text size changes, which resets phones' fields to `defaultValue`", () => {
    open(ui({ value: 'Cellar' }));
    type('Cellar, top shelf');
    const window = Dimensions.get('window');
    act(() => Dimensions.set({ window: { ...window, fontScale: window.fontScale * 1.3 } }));
    expect(field()).toHaveProp('defaultValue', 'Cellar, top shelf');
    screen.rerender(ui({ value: '' }));
    act(() => Dimensions.set({ window }));
    expect(field()).toHaveProp('defaultValue', '');
  });
});

it('converts digits to ASCII for number keyboards only', () => {
  const onChangeText = jest.fn();
  open(ui({ keyboardType: 'numeric', onChangeText }));
  type('١٢٫٥');
  screen.rerender(ui({ onChangeText }));
  type('غرفة ١');
  expect(onChangeText.mock.calls).toEqual([['12.5'], ['غرفة ١']]);
});

it('selects a number on focus, but not again if the field moves during typing', () => {
  open(ui({ keyboardType: 'numeric', value: '1' }));
  expect(field()).toHaveProp('selectTextOnFocus', true);
  fireEvent(field(), 'focus');
  expect(field()).toHaveProp('selectTextOnFocus', false);
  fireEvent(field(), 'blur');
  expect(field()).toHaveProp('selectTextOnFocus', true);
});

it.each<[TextInputProps['keyboardType'], object]>([
  ['numeric', { inputAccessoryViewButtonLabel: 'Done' }],
  ['number-pad', { inputAccessoryViewButtonLabel: 'Done' }],
  // With an id, iPhones don't show the button.
  ['default', { inputAccessoryViewID: 'qvTextInput' }],
])('has a "Done" button for number keyboards only: %s', (keyboardType, bar) => {
  open(ui({ keyboardType }));
  const { inputAccessoryViewButtonLabel, inputAccessoryViewID } = field().props;
  expect({ inputAccessoryViewButtonLabel, inputAccessoryViewID }).toEqual(bar);
});

describe('the focus event', () => {
  it.each<[string, TextInputProps, string | undefined]>([
    ['the text', { value: 'Rioja', placeholder: 'Region' }, 'Rioja'],
    ['the placeholder of an empty field', { value: '', placeholder: 'Region' }, 'Region'],
    ['no password', { value: 'secret', secureTextEntry: true, placeholder: 'Password' }, 'Password'],
    ['no password, even in a visible field', { value: 'secret', autoComplete: 'new-password' }, undefined],
    ['no note', { value: 'private', multiline: true }, undefined],
    ['its own analytics label', { value: 'Rioja', analyticsMeta: { label: 'Region field' } }, 'Region field'],
  ])('contains %s', (_, props, label) => {
    open(ui(props));
    fireEvent(field(), 'focus');
    expect(track).toHaveBeenCalledWith(
      'focus text input',
      expect.objectContaining({ category: 'my wines', entity: 'text input', action: 'focus', label }),
    );
  });

  it('omits a password that was made visible', () => {
    open(ui({ value: 'secret', secureTextEntry: true }));
    screen.rerender(ui({ value: 'secret', secureTextEntry: false }));
    fireEvent(field(), 'focus');
    expect(track.mock.lastCall[1].label).toBeUndefined();
  });
});

it('shows the focus border instead of the error border', () => {
  open(ui({ error: true }));
  expect(field()).toHaveStyle({ borderColor: '#EF4444' });
  fireEvent(field(), 'focus');
  expect(field()).toHaveStyle({ borderColor: '#71717A' });

  screen.rerender(ui({ editable: false, error: true }));
  void act(() => void field().props.onBlur());
  screen.rerender(ui({ error: true }));
  expect(field()).toHaveStyle({ borderColor: '#EF4444' });
});

describe('the search field', () => {
  it('shows every new value, and can be cleared', () => {
    const onClearPress = jest.fn();
    open(<SearchInput onClearPress={onClearPress} value="pinot" />);
    type('pinot noir');
    screen.rerender(<SearchInput onClearPress={onClearPress} value="Ch&#226;teau" />);
    expect(field()).toHaveDisplayValue('Château');

    fireEvent.press(screen.getByRole('button'));
    expect(onClearPress).toHaveBeenCalled();
    expect(field()).toHaveDisplayValue('');
  });

  it('keeps the space before the next word, but searches without it', () => {
    const onChangeText = jest.fn();
    open(<SearchInput onChangeText={onChangeText} value="New Z" />);
    type('New ');
    expect(onChangeText).toHaveBeenLastCalledWith('New');
    screen.rerender(<SearchInput value="New" />);
    expect(field()).toHaveDisplayValue('New ');
    type(' ');
    expect(field().props.value).toBe('');
  });

  it('has no clear button while it is loading or empty', () => {
    open(<SearchInput loading value="pinot" />);
    expect(screen.queryByRole('button')).toBeNull();
    screen.rerender(<SearchInput value="" />);
    expect(screen.queryByRole('button')).toBeNull();
  });
});
