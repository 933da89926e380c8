import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { BulkActionWineCard } from './BulkActionWineCard';

it.each([
  [{ isEditing: true, isSelectable: true }, 'select', true],
  [{ isEditing: true }, 'press', false],
  [{}, 'press', false],
])('a card with %j handles a press as "%s"', (props, action, hasBox) => {
  const onSelect = jest.fn();
  const onPress = jest.fn();
  render(
    <BulkActionWineCard
      {...props}
      cardFooter={false}
      cardHeader="text"
      onPress={onPress}
      onSelect={onSelect}
      title="Quill"
    />,
    { wrapper: IntlForTests },
  );
  fireEvent.press(screen.getByText('Quill'));
  expect(action === 'select' ? onSelect : onPress).toHaveBeenCalledTimes(1);
  expect(action === 'select' ? onPress : onSelect).not.toHaveBeenCalled();
  expect(screen.queryAllByRole('checkbox')).toHaveLength(hasBox ? 1 : 0);
  expect(screen.queryByText('text')).toBeNull();

  screen.rerender(<BulkActionWineCard cardFooter={<Text>Footer</Text>} title="Quill" />);
  expect(screen.getByText('Footer')).toBeOnTheScreen();
});
