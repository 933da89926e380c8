import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { mockApi } from '@/api/testing/mockApi';
import {
  testContinueButton,
  testEmailInput,
  testForgotPasswordEmailInput,
  testPasswordInput,
  testSubmitButton,
} from '@/constants/testIds';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { appStore } from '@/store/testing/appStore';

import { CreateAccount } from './createAccount/CreateAccount';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { LogIn } from './LogIn';

const EMAIL = 'ada@example.com';

// Keyboards and pasted texts add them. Browsers remove them from these fields, phones don't.
it.each<[string, ComponentType, Record<string, string>, string, object]>([
  [
    'when signing in, but not around the password',
    LogIn,
    { [testEmailInput]: `${EMAIL} `, [testPasswordInput]: ' quince ' },
    testContinueButton,
    { body: expect.stringContaining('username=ada%40example.com&password=+quince+&') },
  ],
  [
    'when signing up',
    CreateAccount,
    { [testEmailInput]: ` ${EMAIL}` },
    'submit-email-button',
    { query: { email: EMAIL } },
  ],
  [
    'when resetting the password',
    ForgotPasswordScreen,
    { [testForgotPasswordEmailInput]: `${EMAIL} ` },
    testSubmitButton,
    { body: JSON.stringify({ email: EMAIL }) },
  ],
])('ignores spaces around the e-mail address %s', async (_, Screen, fields, button, expected) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(() => ({ status: 400 }));
  await openScreens({ form: Screen }, appStore, '/form');
  for (const [field, text] of Object.entries(fields)) fireEvent.changeText(screen.getByTestId(field), text);
  // Enables the button.
  await flushTimers();
  await press(screen.getByTestId(button));
  jest.useRealTimers();
  expect(requests).toEqual([expect.objectContaining(expected)]);
});
