import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Avatar } from './Avatar';
import { AvatarTitle } from './AvatarTitle';
import { Badge } from './Badge';

describe('an avatar', () => {
  const photo = () => screen.queryByLabelText('profile image');

  it('shows the initial until the photo has loaded', () => {
    const nameFromService = '&#233;mile';
    render(<Avatar imageSrc="https://photos.example/1.jpg" name={nameFromService} />);
    expect(screen.getByText('É')).toBeOnTheScreen();
    fireEvent(photo()!, 'load', { nativeEvent: {} });
    expect(screen.queryByText('É')).toBeNull();
  });

  it('loads no further photos after one has failed', () => {
    render(<Avatar imageSrc="https://photos.example/1.jpg" name="ann" />);
    fireEvent(photo()!, 'error', { nativeEvent: { error: 'gone' } });
    screen.rerender(<Avatar imageSrc="https://photos.example/2.jpg" name="ann" />);
    expect(photo()).toBeNull();
    expect(screen.getByText('A')).toBeOnTheScreen();
  });

  it('renders for a member without a name', () => {
    render(<Avatar name={null} />);
    expect(screen.getByLabelText('user profile image')).toBeOnTheScreen();
  });

  it('shows its action button unless it is disabled', () => {
    const onPressAction = jest.fn();
    const props = { actionIcon: 'Camera', onPressAction, name: 'ann' };
    render(<Avatar {...props} />);
    fireEvent.press(screen.getByRole('button', { name: 'edit profile image' }));
    expect(onPressAction).toHaveBeenCalledTimes(1);
    const avatar = screen.getByLabelText('user profile image');
    expect(avatar.props.accessibilityRole).toBe('imagebutton');
    expect(within(avatar).queryByRole('button')).toBeNull();
    screen.rerender(<Avatar {...props} disabled />);
    expect(screen.queryByLabelText('edit profile image')).toBeNull();
    expect(screen.getByLabelText('user profile image').props.accessibilityRole).toBe('image');
  });
});

it('joins the name and what the member did in one sentence', () => {
  render(<AvatarTitle actionText="posted a review" title="Ann" />);
  expect(screen.getByLabelText('user Ann')).toHaveTextContent('Ann posted a review');
});

it.each([
  ['5', { width: 22, borderRadius: 8 }, 'Inter_600SemiBold'],
  ['12', { width: undefined, borderRadius: 8 }, 'Inter_600SemiBold'],
  ['0', { width: 22, borderRadius: 8 }, 'Inter_400Regular'],
  ['In Cellar', { width: undefined, borderRadius: 4, paddingVertical: 2 }, 'Inter_400Regular'],
])('adapts the shape of the badge "%s" to its content', (content, box, fontFamily) => {
  render(<Badge testID="badge">{content}</Badge>);
  const { width, ...style } = StyleSheet.flatten(screen.getByTestId('badge').props.style);
  expect({ width, ...style }).toMatchObject(box);
  expect(StyleSheet.flatten(screen.getByText(content).props.style).fontFamily).toBe(fontFamily);
});
