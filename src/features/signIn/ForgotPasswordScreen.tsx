import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { Keyboard, View } from 'react-native';
import { z } from 'zod';

import { NO_USER_WITH_EMAIL } from '@/api/client/errorResponses';
import { sendForgotPasswordEmail } from '@/api/users';
import { ROUTES } from '@/constants/routes';
import { testForgotPasswordEmailInput, testForgotPasswordScreen, testSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { Callout } from '@/design-system/callouts/Callout';
import { useConfirmationModal, withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { FormInput } from '@/design-system/forms/FormInput';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { validateEmail } from '@/utils/texts/validateEmail';

import { AuthScreenLayout } from './AuthScreenLayout';
import { requiredText } from './requiredText';

const messages = defineMessages({
  title: { id: 'xl27ncRz', defaultMessage: 'Reset Password' },
  explanation: {
    id: '91xR0ZEj',
    defaultMessage: 'Please enter the email address associated with your account to reset your password.',
  },
  email: { defaultMessage: 'Email Address', id: 'xxQxLE+x' },
  emailInvalid: { id: 'xs/MJuBJ', defaultMessage: 'Please enter a valid email address.' },
  help: {
    id: 'PTyOEPbe',
    defaultMessage:
      'If you need help accessing your account, visit our help center to contact us for further assistance.',
  },
  submit: { id: 'wSZR47Y5', defaultMessage: 'Submit' },
  sentTitle: { id: 'zx7CKBor', defaultMessage: 'Check your email' },
  sent: {
    id: 'ZXsLEBge',
    defaultMessage:
      'We have sent an email to the address provided. Please check your spam folder if you do not see an email.',
  },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
  backToSignIn: { id: 'zpY1ieNR', defaultMessage: 'Back to Sign In' },
  unknownTitle: { id: 'uQObAiH2', defaultMessage: 'Invalid Email Address' },
  unknown: { id: 'yPO3hGGt', defaultMessage: 'Sorry, we could not find your account.' },
  gotIt: { id: 'NYTGIbSN', defaultMessage: 'Got it' },
});

export const ForgotPasswordScreen = withConfirmationModal(function ForgotPassword() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const openRoute = useOpenRoute();
  const { openModal, closeModal } = useConfirmationModal();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const rules = z.object({
    email: requiredText.refine(validateEmail, formatMessage(messages.emailInvalid)),
  });
  const { control, formState, handleSubmit } = useForm({ defaultValues: { email: '' }, resolver: zodResolver(rules) });

  const showEmailSent = (email: string) =>
    openModal({
      title: formatMessage(messages.sentTitle),
      description: formatMessage(messages.sent),
      cancelLabel: formatMessage(messages.cancel),
      onCancel: closeModal,
      onLeave: closeModal,
      confirmLabel: formatMessage(messages.backToSignIn),
      onConfirm() {
        closeModal();
        openRoute(ROUTES.SIGN_IN, { email });
      },
    });

  const showUnknownEmail = () =>
    openModal({
      title: formatMessage(messages.unknownTitle),
      description: formatMessage(messages.unknown),
      confirmLabel: formatMessage(messages.gotIt),
      onConfirm: closeModal,
      testID: 'invalid-email-modal',
    });

  const submit = handleSubmit(async ({ email }) => {
    Keyboard.dismiss();
    try {
      await sendForgotPasswordEmail({ email });
      runWhenFocused(() => showEmailSent(email));
    } catch (error) {
      const isUnknown = (error as Error).message === NO_USER_WITH_EMAIL;
      runWhenFocused(isUnknown ? showUnknownEmail : sendDefaultErrorMessage);
    }
  });

  const renderMiddle = () => (
    <View style={styles.content} testID={testForgotPasswordScreen}>
      <Text accessibilityRole="header" variant="headlineLarge">
        {formatMessage(messages.title)}
      </Text>
      <Text color={theme.colors.gray[600]} variant="bodySmall">
        {formatMessage(messages.explanation)}
      </Text>
      <FormInput
        control={control}
        keyboardType="email-address"
        name="email"
        testID={testForgotPasswordEmailInput}
        title={formatMessage(messages.email)}
      />
      <Callout onPress={() => openRoute(ROUTES.AUTH_CONTACT_US)}>{formatMessage(messages.help)}</Callout>
    </View>
  );

  const renderFooter = () => (
    <Button
      disabled={!formState.isValid}
      label={formatMessage(messages.submit)}
      loading={formState.isSubmitting}
      onPress={() => void submit()}
      size="lg"
      testID={testSubmitButton}
    />
  );

  return <AuthScreenLayout renderFooter={renderFooter} renderMiddle={renderMiddle} />;
});

const getStyles = themed(({ spacing }) => ({ content: { gap: spacing.large } }));
