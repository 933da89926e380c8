/*
 * Walks a signed-in member through the setup pages, one at a time. The step map supplies both the
 * page to render and the screen name to report, and its key order decides what follows. The pages
 * before the last call onNext when they are done, whether they saved or were skipped, and the
 * parent then works out the next step. Each step mounts a different component, so a page's local
 * state is dropped when the step changes.
 */
import { Stack } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { useTrackScreenView } from '@/analytics/useTrackScreenView';
import { CATEGORIES, SCREEN_STRINGS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { BackToPortal } from '@/navigation/BackToPortal';
import { pushNotifications } from '@/platform/pushNotifications';
import { useIsSignedIn } from '@/store/session/useIsSignedIn';

import { AuthHeader } from '../AuthHeader';
import { AlertsPermission } from './AlertsPermission';
import { CollectionSizeQuestion } from './CollectionSizeQuestion';
import { UserIntentionQuestion } from './UserIntentionQuestion';
import { Welcome } from './Welcome';

/** Shown in this order. */
const ACCOUNT_SETUP_STEP_MAP = {
  USER_INTENTION: { Page: UserIntentionQuestion, screenName: SCREEN_STRINGS.USER_INTENTIONS_ONBOARDING_QUESTION },
  COLLECTION_SIZE: { Page: CollectionSizeQuestion, screenName: SCREEN_STRINGS.COLLECTION_SIZE_ONBOARDING_QUESTION },
  ALERTS_PERMISSION: { Page: AlertsPermission, screenName: SCREEN_STRINGS.ALERTS_PERMISSION },
  WELCOME: { Page: Welcome, screenName: SCREEN_STRINGS.WELCOME_SCREEN },
};

type StepName = keyof typeof ACCOUNT_SETUP_STEP_MAP;

const stepNames = Object.keys(ACCOUNT_SETUP_STEP_MAP) as StepName[];

function AccountSetupSteps() {
  const { trackViewScreenEvent } = useTrackScreenView();
  const [step, setStep] = useState<StepName>('USER_INTENTION');
  const { Page, screenName } = ACCOUNT_SETUP_STEP_MAP[step];

  // An effect event sees the latest trackViewScreenEvent without being a dependency, so a
  // re-render within a step does not send the event again.
  const reportStep = useEffectEvent((screen_name: string) =>
    trackViewScreenEvent({
      route: ROUTES.ACCOUNT_SETUP,
      analyticsMeta: { category: CATEGORIES.ONBOARDING, screen_name },
    }),
  );
  useEffect(() => reportStep(screenName), [screenName]);

  // Works with the step of the render that created it. From COLLECTION_SIZE the candidate is
  // ALERTS_PERMISSION, but if the permission is already granted, the member lands on WELCOME
  // instead. After the last step the lookup gives undefined, and `?? step` stays put.
  const openNextStep = async () => {
    const next = stepNames[stepNames.indexOf(step) + 1] ?? step;
    const isPermissionGranted = next === 'ALERTS_PERMISSION' && (await pushNotifications.getPermission()) === 'granted';
    // Ignores a page that finishes saving after the member has skipped it.
    setStep((current) => (current === step ? (isPermissionGranted ? 'WELCOME' : next) : current));
  };

  const header = () => <AuthHeader hideBottomBar={step === 'ALERTS_PERMISSION' || step === 'WELCOME'} />;

  return (
    <>
      <Stack.Screen options={{ header }} />
      <Page onNext={() => void openNextStep()} />
    </>
  );
}

/** Asks new members a few questions. Starts over if it was interrupted. */
export const AccountSetup = () => (useIsSignedIn() ? <AccountSetupSteps /> : <BackToPortal />);
