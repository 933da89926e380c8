import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type { OnboardingAnswers, PrivacySettings } from './records/settings';

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  readBody(apiClient.put('/settings/onboarding', answers));

export const updatePrivacySettings = (settings: PrivacySettings) =>
  readBody(apiClient.put<unknown>('/settings/privacy', settings));
