import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';
import { useDisabledFields } from '@/design-system/keyboard/useDisabledFields';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { AuthScreenLayout } from '../AuthScreenLayout';
import { SignInOrSignUpLink } from '../SignInOrSignUpLink';
import { useCreateAccount } from './CreateAccountProvider';
import { FooterTerms } from './FooterTerms';
import { getStepMeta, TOTAL_STEPS } from './steps';

const messages = defineMessages({
  progress: { id: '3XC0ZvnX', defaultMessage: 'Step {currentStep} of {totalSteps}' },
  haveAccount: { id: 'uCk8r+nd', defaultMessage: 'Already have an account?' },
  logIn: { id: 'r2Jjmsae', defaultMessage: 'Log In' },
  continue: { id: 'acrOozm0', defaultMessage: 'Continue' },
  createAccount: { id: '5JcXdVfU', defaultMessage: 'Create Account' },
});

type StepScreenProps = {
  title: string;
  children: ReactNode;
  onSubmit: () => Promise<void>;
  isValid: boolean;
  isSubmitting: boolean;
  testID: string;
  buttonTestID: string;
};

export function StepScreen({
  title,
  children,
  onSubmit,
  isValid,
  isSubmitting,
  testID,
  buttonTestID,
}: StepScreenProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const openRoute = useOpenRoute();
  const { track } = useMixpanel();
  const { currentStep, handlePreviousStep } = useCreateAccount();
  const isLastStep = currentStep === TOTAL_STEPS;
  const meta = getStepMeta(currentStep);
  const disabledFields = useDisabledFields(isSubmitting);

  const openSignIn = () => {
    track(EVENTS.PRESS_BUTTON, { ...meta, action: ACTIONS.PRESS, label: 'Log In' });
    openRoute(ROUTES.SIGN_IN, {}, 'dismissTo');
  };

  const header = () => (
    <ScreenHeader
      analyticsMeta={{ ...meta, label: 'Back Button' }}
      backOverride={handlePreviousStep}
      title={formatMessage(messages.progress, { currentStep, totalSteps: TOTAL_STEPS })}
      type={SCREEN_TYPE.SUB}
    />
  );

  const renderMiddle = () => (
    <View style={styles.content} testID={testID}>
      <Text accessibilityRole="header" variant="headlineMedium">
        {title}
      </Text>
      <View style={styles.content} {...disabledFields}>
        {children}
      </View>
      {isLastStep ? (
        <FooterTerms />
      ) : (
        <SignInOrSignUpLink
          link={formatMessage(messages.logIn)}
          onPress={openSignIn}
          question={formatMessage(messages.haveAccount)}
        />
      )}
    </View>
  );

  const renderFooter = () => (
    <Button
      disabled={!isValid}
      label={formatMessage(isLastStep ? messages.createAccount : messages.continue)}
      loading={isSubmitting}
      onPress={() => void onSubmit()}
      size="lg"
      testID={buttonTestID}
    />
  );

  return (
    <>
      <Stack.Screen options={{ header }} />
      <AuthScreenLayout renderFooter={renderFooter} renderMiddle={renderMiddle} />
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  content: { gap: spacing.larger },
}));
