import { useRouter } from 'expo-router';
import { createContext, useContext, useState, type ReactNode } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, EVENTS } from '@/constants/analytics';

import { getStepMeta, TOTAL_STEPS } from './steps';
import { useSignUp, type CreateAccountFormData } from './useSignUp';

type CreateAccountContextValue = {
  /** Counted from 1. */
  currentStep: number;
  /** As last submitted. */
  data: CreateAccountFormData;
  /** Saves the values of the step and opens the next one. After the last step, creates the account. */
  handleNextStep: (values: Partial<CreateAccountFormData>) => Promise<void>;
  handlePreviousStep: () => void;
};

const CreateAccountContext = createContext<CreateAccountContextValue | undefined>(undefined);

const EMPTY: CreateAccountFormData = { email: '', password: '', username: '', firstName: '', lastName: '' };

/** Keeps the entered data in memory only, until the sign-up closes. */
export function CreateAccountProvider({ children }: { children: ReactNode }) {
  const router = useRouter();
  const { track } = useMixpanel();
  const signUp = useSignUp();
  const [currentStep, setCurrentStep] = useState(1);
  const [data, setData] = useState(EMPTY);

  const handleNextStep = async (values: Partial<CreateAccountFormData>) => {
    const isLastStep = currentStep === TOTAL_STEPS;
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      ...getStepMeta(currentStep),
      action: ACTIONS.PRESS,
      ...(isLastStep ? { label: 'Create Account', variant: undefined } : { label: 'Continue' }),
    });
    const newData = { ...data, ...values };
    setData(newData);
    if (isLastStep) await signUp(newData);
    // The member may have gone back while the service was checking the values.
    else setCurrentStep((step) => (step === currentStep ? step + 1 : step));
  };

  const handlePreviousStep = () => {
    if (currentStep > 1) setCurrentStep(currentStep - 1);
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  };

  return (
    <CreateAccountContext value={{ currentStep, data, handleNextStep, handlePreviousStep }}>
      {children}
    </CreateAccountContext>
  );
}

export function useCreateAccount() {
  const context = useContext(CreateAccountContext);
  if (!context) throw new Error('useCreateAccount must be used within a CreateAccountProvider');
  return context;
}
