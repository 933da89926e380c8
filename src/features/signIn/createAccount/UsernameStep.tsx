import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { z } from 'zod';

import { USERNAME_IN_USE } from '@/api/client/errorResponses';
import { checkUsernameNotInUse } from '@/api/users';
import { testUsernameStepScreen } from '@/constants/testIds';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { FormInput } from '@/design-system/forms/FormInput';

import { requiredText } from '../requiredText';
import { useCreateAccount } from './CreateAccountProvider';
import { CREATE_ACCOUNT_STEP_MAP, getFieldMeta } from './steps';
import { StepScreen } from './StepScreen';

const messages = defineMessages({
  title: { id: 'f0fZq9kq', defaultMessage: 'Choose a username' },
  username: { id: 'JCIgkjKX', defaultMessage: 'Username' },
  placeholder: { id: 'TjWRQbZ5', defaultMessage: 'Your Member Name' },
  tooLong: { id: '6lTg8Ht6', defaultMessage: 'Username cannot be more than 30 characters.' },
  taken: { id: '/AJZT1LC', defaultMessage: 'An account with this username already exists. Please choose another.' },
});

export function UsernameStep() {
  const { formatMessage } = useIntl();
  const { data, handleNextStep } = useCreateAccount();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const username = requiredText.max(30, formatMessage(messages.tooLong));
  const { control, formState, handleSubmit, setError } = useForm({
    defaultValues: { username: data.username },
    resolver: zodResolver(z.object({ username })),
  });

  const submit = handleSubmit(async (values) => {
    try {
      await checkUsernameNotInUse(values.username);
    } catch (error) {
      if ((error as Error).message !== USERNAME_IN_USE) return runWhenFocused(sendDefaultErrorMessage);
      return setError('username', { message: formatMessage(messages.taken) }, { shouldFocus: true });
    }
    await handleNextStep(values);
  });

  return (
    <StepScreen
      buttonTestID="submit-username-button"
      isSubmitting={formState.isSubmitting}
      isValid={formState.isValid}
      onSubmit={submit}
      testID={testUsernameStepScreen}
      title={formatMessage(messages.title)}
    >
      <FormInput
        analyticsMeta={getFieldMeta(CREATE_ACCOUNT_STEP_MAP.USERNAME, 'Username')}
        autoFocus={false}
        control={control}
        name="username"
        placeholder={formatMessage(messages.placeholder)}
        testID="username-input"
        title={formatMessage(messages.username)}
      />
    </StepScreen>
  );
}
