import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { InputWithLabel } from './InputWithLabel';
import { PasswordInput } from './PasswordInput';

it('shows an error for a stored text that is too long', () => {
  render(<InputWithLabel maxLength={255} optional testID="field" title="Note" value={'x'.repeat(300)} />, {
    wrapper: IntlForTests,
  });
  expect(screen.getByText('Note (Optional)')).toBeVisible();
  expect(screen.getByText('300/255')).toHaveStyle({ color: '#DC2626' });
  expect(screen.getByLabelText('Note input')).toHaveStyle({ borderColor: '#EF4444' });

  screen.rerender(<InputWithLabel maxLength={0} title="Note" value="x" />);
  expect(screen.queryByText('1/0')).toBeNull();

  screen.rerender(<InputWithLabel maxLength={255} title="Note" value={null} />);
  expect(screen.getByText('0/255')).toBeVisible();
});

it('announces an error when it appears and when it changes', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const ui = (errorText: string) => <InputWithLabel errorText={errorText} title="Email" />;
  render(ui('Too short'), { wrapper: IntlForTests });
  screen.rerender(ui('Too short'));
  screen.rerender(ui('No address'));
  expect(announce.mock.calls).toEqual([
    ['Error alert: Too short', { queue: true }],
    ['Error alert: No address', { queue: true }],
  ]);
});

it('hides a password until the member wants to see it', () => {
  render(<PasswordInput errorText="Wrong" testID="password" title="Password" value="secret" />, {
    wrapper: IntlForTests,
  });
  expect(screen.getByTestId('password')).toHaveProp('secureTextEntry', true);
  expect(screen.getByTestId('password')).toHaveProp('multiline', false);
  expect(screen.getByTestId('password-error-text')).toHaveTextContent('Wrong');

  fireEvent.press(screen.getByLabelText('Show password'));
  expect(screen.getByTestId('password')).toHaveProp('secureTextEntry', false);
});
