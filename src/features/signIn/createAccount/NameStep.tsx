import { zodResolver } from '@hookform/resolvers/zod';
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, type TextInput } from 'react-native';
import { useIntl } from 'react-intl';
import { z } from 'zod';

import { CATEGORIES } from '@/constants/analytics';
import { testFirstNameInput, testLastNameInput, testNameStepScreen } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';
import { FormInput } from '@/design-system/forms/FormInput';

import { requiredText } from '../requiredText';
import { useCreateAccount } from './CreateAccountProvider';
import { CREATE_ACCOUNT_STEP_MAP, getFieldMeta } from './steps';
import { StepScreen } from './StepScreen';

const messages = defineMessages({
  title: { id: 'DX9QStb8', defaultMessage: 'Enter your name' },
  firstName: { id: 'Q6wcZ5XM', defaultMessage: 'First Name' },
  firstNamePlaceholder: { id: '/n98FmVM', defaultMessage: 'Your First Name' },
  lastName: { id: 'aheQdnR0', defaultMessage: 'Last Name' },
  lastNamePlaceholder: { id: 'rjxDoyCi', defaultMessage: 'Your Last Name' },
});

const rules = z.object({ firstName: requiredText, lastName: requiredText });

export function NameStep() {
  const { formatMessage } = useIntl();
  const { data, handleNextStep } = useCreateAccount();
  const lastNameRef = useRef<TextInput>(null);
  const { control, formState, handleSubmit } = useForm({
    defaultValues: { firstName: data.firstName, lastName: data.lastName },
    resolver: zodResolver(rules),
  });

  const submit = handleSubmit(async (values) => {
    Keyboard.dismiss();
    await handleNextStep(values);
  });

  return (
    <StepScreen
      buttonTestID="submit-name-button"
      isSubmitting={formState.isSubmitting}
      isValid={formState.isValid}
      onSubmit={submit}
      testID={testNameStepScreen}
      title={formatMessage(messages.title)}
    >
      <FormInput
        analyticsMeta={getFieldMeta(CREATE_ACCOUNT_STEP_MAP.NAME, 'First Name')}
        autoCapitalize="words"
        autoComplete="given-name"
        autoFocus={false}
        blurOnSubmit={false}
        control={control}
        name="firstName"
        onSubmitEditing={() => lastNameRef.current?.focus()}
        placeholder={formatMessage(messages.firstNamePlaceholder)}
        returnKeyType="next"
        testID={testFirstNameInput}
        title={formatMessage(messages.firstName)}
      />
      <FormInput
        analyticsMeta={{ ...getFieldMeta(CREATE_ACCOUNT_STEP_MAP.NAME, 'Last Name'), category: CATEGORIES.ONBOARDING }}
        autoCapitalize="words"
        autoComplete="family-name"
        autoFocus={false}
        blurOnSubmit={false}
        control={control}
        name="lastName"
        placeholder={formatMessage(messages.lastNamePlaceholder)}
        ref={lastNameRef}
        testID={testLastNameInput}
        title={formatMessage(messages.lastName)}
      />
    </StepScreen>
  );
}
