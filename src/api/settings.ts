import { withDefault } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { retryOnce } from './client/retryOnce';
import {
  alertSettings,
  privacySettings,
  type AlertSettings,
  type DisplaySettingsUpdate,
  type OnboardingAnswers,
  type PrivacySettings,
} from './records/settings';

export const fetchPrivacySettings = () => readResponse(apiClient.get('/settings/privacy'), privacySettings);

export const updatePrivacySettings = (settings: PrivacySettings) =>
  retryOnce('privacy settings', () => checkResponse(apiClient.put('/settings/privacy', settings)));

/** The service accepts no change without `currencySwitch`. */
export const updateDisplaySettings = (values: DisplaySettingsUpdate) =>
  retryOnce('display settings', () =>
    checkResponse(apiClient.put('/settings/display', { ...values, currencySwitch: 0 })),
  );

export const fetchNotificationSettings = () => readResponse(apiClient.get('/v2/settings/alerts'), alertSettings);

/** Sends the changed switches. Returns all of them, or `null` if they were saved but the response can't be parsed. */
export const updateNotificationSettings = (changes: Partial<AlertSettings>) =>
  readResponse(apiClient.put('/v2/settings/alerts', changes), withDefault(alertSettings, null));

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  checkResponse(apiClient.put('/settings/onboarding', answers));

export const updatePushNotificationSettings = (settings: Record<string, unknown>) =>
  checkResponse(apiClient.put('/settings/notifications', settings));
