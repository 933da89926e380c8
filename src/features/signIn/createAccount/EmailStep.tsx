import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { z } from 'zod';

import { EMAIL_IN_USE } from '@/api/client/errorResponses';
import { checkEmailNotInUse } from '@/api/users';
import { testEmailErrorText, testEmailInput } from '@/constants/testIds';
import { FormInput } from '@/design-system/forms/FormInput';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { validateEmail } from '@/utils/texts/validateEmail';

import { requiredText } from '../requiredText';
import { useCreateAccount } from './CreateAccountProvider';
import { CREATE_ACCOUNT_STEP_MAP, getFieldMeta } from './steps';
import { StepScreen } from './StepScreen';

const messages = defineMessages({
  title: { id: 'NgCT/uiZ', defaultMessage: 'Enter your email address' },
  email: { id: 'sy+pv5U9', defaultMessage: 'Email' },
  placeholder: { id: 'd9hSQL98', defaultMessage: 'Your Email Address' },
  tooLong: { id: 'Rt4Lhmus', defaultMessage: 'Email cannot be longer than 100 characters.' },
  invalid: { id: 'xs/MJuBJ', defaultMessage: 'Please enter a valid email address.' },
  taken: { id: '+F5neLEc', defaultMessage: 'There is already an account using this email.' },
});

export function EmailStep() {
  const { formatMessage } = useIntl();
  const { data, handleNextStep } = useCreateAccount();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const email = requiredText
    .max(100, formatMessage(messages.tooLong))
    .refine(validateEmail, formatMessage(messages.invalid));
  const { control, formState, handleSubmit, setError } = useForm({
    defaultValues: { email: data.email },
    resolver: zodResolver(z.object({ email })),
  });

  const submit = handleSubmit(async (values) => {
    try {
      await checkEmailNotInUse(values.email);
    } catch (error) {
      if ((error as Error).message !== EMAIL_IN_USE) return runWhenFocused(sendDefaultErrorMessage);
      return setError('email', { message: formatMessage(messages.taken) }, { shouldFocus: true });
    }
    await handleNextStep(values);
  });

  return (
    <StepScreen
      buttonTestID="submit-email-button"
      isSubmitting={formState.isSubmitting}
      isValid={formState.isValid}
      onSubmit={submit}
      testID="email-step-screen"
      title={formatMessage(messages.title)}
    >
      <FormInput
        analyticsMeta={getFieldMeta(CREATE_ACCOUNT_STEP_MAP.EMAIL, 'Email')}
        autoComplete="email"
        blurOnSubmit={false}
        control={control}
        errorTextTestID={testEmailErrorText}
        keyboardType="email-address"
        name="email"
        placeholder={formatMessage(messages.placeholder)}
        testID={testEmailInput}
        title={formatMessage(messages.email)}
      />
    </StepScreen>
  );
}
