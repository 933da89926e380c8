import { apiClient } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
import type { OnboardingAnswers } from './records/settings';

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  apiClient.put('/settings/onboarding', answers).then(handleResponse).catch(handleError);
