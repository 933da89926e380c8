import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { z } from 'zod';

import { testPasswordInput } from '@/constants/testIds';
import { PasswordInput } from '@/design-system/inputs/PasswordInput';
import { defineMessages } from '@/utils/defineMessages';
import { FormInput } from '@/design-system/forms/FormInput';

import { requiredPassword } from '../requiredText';
import { useCreateAccount } from './CreateAccountProvider';
import { CREATE_ACCOUNT_STEP_MAP, getFieldMeta } from './steps';
import { StepScreen } from './StepScreen';

const messages = defineMessages({
  title: { id: '4W+hOrXb', defaultMessage: 'Choose a password' },
  password: { id: '5sg7KCrr', defaultMessage: 'Password' },
  placeholder: { id: 'ekR6rgLw', defaultMessage: 'Enter a Password' },
});

export function PasswordStep() {
  const { formatMessage } = useIntl();
  const { data, handleNextStep } = useCreateAccount();
  const { control, formState, handleSubmit } = useForm({
    defaultValues: { password: data.password },
    resolver: zodResolver(z.object({ password: requiredPassword })),
  });

  return (
    <StepScreen
      buttonTestID="submit-password-button"
      isSubmitting={formState.isSubmitting}
      isValid={formState.isValid}
      onSubmit={handleSubmit(handleNextStep)}
      testID="password-step-screen"
      title={formatMessage(messages.title)}
    >
      <FormInput
        Input={PasswordInput}
        analyticsMeta={getFieldMeta(CREATE_ACCOUNT_STEP_MAP.PASSWORD, 'Password')}
        autoFocus={false}
        control={control}
        name="password"
        placeholder={formatMessage(messages.placeholder)}
        testID={testPasswordInput}
        title={formatMessage(messages.password)}
      />
    </StepScreen>
  );
}
