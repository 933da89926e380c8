import { apiClient } from './apiClient';
import { handleError, handleResponse } from './handleResponse';
import type { OnboardingAnswers } from './records/settings';

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  apiClient.put('/settings/onboarding', answers).then(handleResponse).catch(handleError);
