import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type { OnboardingAnswers } from './records/settings';

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  readBody(apiClient.put('/settings/onboarding', answers));
