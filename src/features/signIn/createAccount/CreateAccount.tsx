/*
 * Shows one step of the registration at a time under a progress bar. The current step comes from
 * the context of CreateAccountProvider; Steps reads it to pick the component, fill the bar and
 * report the screen. Steps is a component of its own because the context has to be read below the
 * provider.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTrackScreenView } from '@/analytics/useTrackScreenView';
import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { ProgressBar } from '@/design-system/scaffolding/ProgressBar';

import { CreateAccountProvider, useCreateAccount } from './CreateAccountProvider';
import { EmailStep } from './EmailStep';
import { NameStep } from './NameStep';
import { PasswordStep } from './PasswordStep';
import { CREATE_ACCOUNT_STEP_MAP, getStepMeta, TOTAL_STEPS } from './steps';
import { UsernameStep } from './UsernameStep';

/**
 * A step needs an entry here before it can become current: the cast in Steps hides a missing one
 * from the compiler, and rendering undefined throws.
 */
const STEPS = {
  [CREATE_ACCOUNT_STEP_MAP.EMAIL]: EmailStep,
  [CREATE_ACCOUNT_STEP_MAP.PASSWORD]: PasswordStep,
  [CREATE_ACCOUNT_STEP_MAP.USERNAME]: UsernameStep,
  [CREATE_ACCOUNT_STEP_MAP.NAME]: NameStep,
};

function Steps() {
  const { currentStep } = useCreateAccount();
  const { trackViewScreenEvent } = useTrackScreenView();
  const Step = STEPS[currentStep as keyof typeof STEPS];

  // Reads the latest tracker without being a dependency, so a re-render within a step reports
  // nothing.
  const reportStep = useEffectEvent((step: number) => {
    const { variant } = getStepMeta(step);
    trackViewScreenEvent({
      route: ROUTES.CREATE_ACCOUNT,
      analyticsMeta: { category: CATEGORIES.AUTHENTICATION, variant },
    });
  });
  useEffect(() => reportStep(currentStep), [currentStep]);

  return (
    <View style={styles.screen}>
      <ProgressBar progress={currentStep / TOTAL_STEPS} />
      <Step />
    </View>
  );
}

export const CreateAccount = () => (
  <CreateAccountProvider>
    <Steps />
  </CreateAccountProvider>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
