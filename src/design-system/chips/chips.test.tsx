import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Chip, type ChipProps } from './Chip';
import { SegmentedButtons } from './SegmentedButtons';

describe('a chip', () => {
  const ui = (props: Partial<ChipProps>) => <Chip id="2015" label="2015" {...props} />;
  const chip = () => screen.getByRole('button');

  it('with its label as id calls the latest handler without a re-render', () => {
    const [first, second] = [jest.fn(), jest.fn()];
    render(ui({ onPress: first }));
    screen.rerender(ui({ onPress: second, style: { margin: 1 } }));
    expect(StyleSheet.flatten(chip().props.style)).not.toHaveProperty('margin');
    fireEvent.press(chip());
    expect(first).not.toHaveBeenCalled();
    expect(second).toHaveBeenCalledWith('2015');
  });

  it('with another id updates its count', () => {
    const props = { id: 2, label: 'Community' };
    render(ui({ ...props, count: 0 }));
    expect(chip()).toHaveTextContent('Community');
    screen.rerender(ui({ ...props, count: 12 }));
    expect(chip()).toHaveTextContent('Community12');
  });

  it('exposes whether it is selected or disabled', () => {
    const onPress = jest.fn();
    render(ui({ selected: true, disabled: true, onPress }));
    fireEvent.press(screen.getByRole('button', { selected: true, disabled: true }));
    expect(onPress).not.toHaveBeenCalled();
  });
});

it('numbers the segments, and reports presses of the checked one, too', () => {
  const onValueChange = jest.fn();
  const buttons = ['list', 'grid', 'table'].map((value) => ({ value, label: value }));
  render(<SegmentedButtons buttons={buttons} onValueChange={onValueChange} value="grid" />);

  const [, grid] = screen.getAllByRole('togglebutton');
  expect(screen.getAllByRole('togglebutton').map(({ props }) => props.accessibilityHint)).toEqual([
    '1 of 3',
    '2 of 3',
    '3 of 3',
  ]);
  expect(grid).toBeSelected();
  fireEvent.press(grid!);
  expect(onValueChange).toHaveBeenCalledWith('grid');
});
