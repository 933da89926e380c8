import { zodResolver } from '@hookform/resolvers/zod';
import { useRouter } from 'expo-router';
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useIntl, type MessageDescriptor } from 'react-intl';
import { z } from 'zod';

import { INVALID_PASSWORD, INVALID_USERNAME } from '@/api/client/errorResponses';
import { ROUTES } from '@/constants/routes';
import {
  testContinueButton,
  testEmailErrorText,
  testEmailInput,
  testForgotPasswordButton,
  testPasswordInput,
  testSignInScreen,
} from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { TextButton } from '@/design-system/buttons/TextButton';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { PasswordInput } from '@/design-system/inputs/PasswordInput';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { optional, text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { CLOCK_IS_WRONG, signIn } from '@/store/session/sessionLifecycle';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { FormInput } from '@/design-system/forms/FormInput';
import { useDisabledFields } from '@/design-system/keyboard/useDisabledFields';

import { AuthScreenLayout } from './AuthScreenLayout';
import { SignInOrSignUpLink } from './SignInOrSignUpLink';
import { useResolveExpiredSession } from './useResolveExpiredSession';

const messages = defineMessages({
  username: { id: 'l6/l343Y', defaultMessage: 'Email or Username' },
  usernamePlaceholder: { id: 'J18+9JPv', defaultMessage: 'Your email or username' },
  usernameMissing: { id: 'dwehFlPP', defaultMessage: 'Please enter your handle or email' },
  usernameUnknown: {
    id: 'c7cEJl6p',
    defaultMessage: "Sorry, we can't find an account with this email or username.",
  },
  password: { id: '5sg7KCrr', defaultMessage: 'Password' },
  passwordPlaceholder: { id: '/aWpsOEx', defaultMessage: 'Your password' },
  passwordMissing: { id: 'iiYragjS', defaultMessage: 'Please enter your password' },
  passwordWrong: { id: 'RWoRpTIa', defaultMessage: 'The password you entered is incorrect.' },
  forgotPassword: { id: 'V/JHlm5K', defaultMessage: 'Forgot password?' },
  noAccount: { id: '25WwxF8/', defaultMessage: "Don't have an account?" },
  signUp: { id: '39AHJmow', defaultMessage: 'Sign Up' },
  logIn: { id: 'r2Jjmsae', defaultMessage: 'Log In' },
});

function LogInForm({ email = '' }: { email?: string }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const router = useRouter();
  const openRoute = useOpenRoute();
  const { sendMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const rules = z.object({
    username: z.string().trim().min(1, formatMessage(messages.usernameMissing)),
    password: z.string().min(1, formatMessage(messages.passwordMissing)),
  });
  const { control, formState, handleSubmit, setError, setFocus } = useForm({
    defaultValues: { username: email, password: '' },
    resolver: zodResolver(rules),
  });

  const { isSubmitting, isSubmitSuccessful } = formState;
  // Not the form's `isValid`: it is also false after the service has rejected the values, and would prevent a retry.
  const areValuesValid = rules.safeParse(useWatch({ control })).success;
  // Not while the values are only checked: the member goes on typing if one is missing.
  const disabledFields = useDisabledFields(isSubmitting && areValuesValid);
  const isResolving = useResolveExpiredSession({ isFormBusy: isSubmitting || isSubmitSuccessful });

  // Not `sendOutcome`: it shows nothing if an earlier attempt began and ended a session, as with a wrong clock.
  const showFailure = () => sendMessage({ type: 'error', message: formatMessage(snackbarMessages.generalError) });

  const showError = (name: 'username' | 'password', text: MessageDescriptor) =>
    setError(name, { message: formatMessage(text) }, { shouldFocus: true });

  const logIn = handleSubmit(async (credentials) => {
    try {
      await signIn(credentials);
      router.replace(`/${ROUTES.HOME}`);
    } catch (error) {
      const { message } = error as Error;
      if (message === INVALID_USERNAME) showError('username', messages.usernameUnknown);
      else if (message === INVALID_PASSWORD) showError('password', messages.passwordWrong);
      else if (message !== CLOCK_IS_WRONG) runWhenFocused(showFailure);
    }
  });

  const renderMiddle = () => (
    <View style={styles.fields} testID={testSignInScreen}>
      <View style={styles.fields} {...disabledFields}>
        <FormInput
          autoComplete="username"
          autoFocus={!email}
          blurOnSubmit={false}
          control={control}
          errorTextTestID={testEmailErrorText}
          keyboardType="email-address"
          name="username"
          onSubmitEditing={() => setFocus('password')}
          placeholder={formatMessage(messages.usernamePlaceholder)}
          returnKeyType="next"
          testID={testEmailInput}
          title={formatMessage(messages.username)}
        />
        <FormInput
          Input={PasswordInput}
          autoComplete="current-password"
          autoFocus={!!email}
          control={control}
          name="password"
          onSubmitEditing={() => void logIn()}
          placeholder={formatMessage(messages.passwordPlaceholder)}
          returnKeyType="done"
          rightLabel={
            <TextButton onPress={() => openRoute(ROUTES.FORGOT_PASSWORD)} testID={testForgotPasswordButton}>
              {formatMessage(messages.forgotPassword)}
            </TextButton>
          }
          testID={testPasswordInput}
          title={formatMessage(messages.password)}
        />
      </View>
      <SignInOrSignUpLink
        link={formatMessage(messages.signUp)}
        onPress={() => openRoute(ROUTES.CREATE_ACCOUNT)}
        question={formatMessage(messages.noAccount)}
      />
    </View>
  );

  const renderFooter = () => (
    <Button
      disabled={!areValuesValid}
      label={formatMessage(messages.logIn)}
      loading={isSubmitting || isResolving}
      onPress={() => void logIn()}
      testID={testContinueButton}
    />
  );

  return <AuthScreenLayout renderFooter={renderFooter} renderMiddle={renderMiddle} />;
}

export const LogIn = withConfirmationModal(
  // Resets the form when it is opened with another e-mail address, to prefill it.
  withRouteParams({ email: optional(text) }, ({ email }) => <LogInForm email={email} key={email} />),
);

const getStyles = themed(({ spacing }) => ({
  fields: { gap: spacing.larger },
}));
