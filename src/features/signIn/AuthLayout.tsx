import { Stack } from 'expo-router';
import { useIntl } from 'react-intl';

import { testAuthBackButton, testForgotPasswordBackButton } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { AuthHeader } from './AuthHeader';

const messages = defineMessages({
  contactUs: { id: 'hZOGLSEc', defaultMessage: 'Contact Us' },
  createAccount: { id: '5JcXdVfU', defaultMessage: 'Create Account' },
  resetPassword: { id: 'xl27ncRz', defaultMessage: 'Reset Password' },
  signIn: { id: 'Ub+AGcdP', defaultMessage: 'Sign In' },
});

const header = () => <AuthHeader backButtonTestID={testAuthBackButton} />;
const headerWithoutBackButton = () => <AuthHeader />;
const forgotPasswordHeader = () => <AuthHeader backButtonTestID={testForgotPasswordBackButton} />;

/** Screens for members who aren't signed in. */
export function AuthLayout() {
  const { formatMessage } = useIntl();
  return (
    <Stack initialRouteName="signIn" screenOptions={{ header }}>
      <Stack.Screen name="contactUs" options={{ title: formatMessage(messages.contactUs) }} />
      <Stack.Screen
        name="forgotPassword"
        options={{ title: formatMessage(messages.resetPassword), header: forgotPasswordHeader }}
      />
      <Stack.Screen name="portal" options={{ headerShown: false }} />
      <Stack.Screen name="signIn" options={{ title: formatMessage(messages.signIn) }} />
      <Stack.Screen
        name="accountSetup"
        options={{ title: formatMessage(messages.createAccount), header: headerWithoutBackButton }}
      />
      <Stack.Screen name="createAccount" options={{ title: formatMessage(messages.createAccount) }} />
    </Stack>
  );
}
