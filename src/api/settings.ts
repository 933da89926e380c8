import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type {
  AlertSettings,
  DisplaySettingsUpdate,
  OnboardingAnswers,
  PrivacySettings,
  PrivacySettingsResponse,
} from './records/settings';

export const fetchPrivacySettings = () => readBody(apiClient.get<PrivacySettingsResponse>('/settings/privacy'));

export const updatePrivacySettings = (settings: PrivacySettings) =>
  readBody(apiClient.put<unknown>('/settings/privacy', settings));

/** The service takes no change without `currencySwitch`. */
export const updateDisplaySettings = (values: DisplaySettingsUpdate) =>
  readBody(apiClient.put<unknown>('/settings/display', { ...values, currencySwitch: 0 }));

export const fetchNotificationSettings = () => readBody(apiClient.get<AlertSettings>('/v2/settings/alerts'));

/** Takes the switches to change, and gives all of them. */
export const updateNotificationSettings = (changes: Partial<AlertSettings>) =>
  readBody(apiClient.put<AlertSettings>('/v2/settings/alerts', changes));

export const updateOnboardingSettings = (answers: OnboardingAnswers) =>
  readBody(apiClient.put('/settings/onboarding', answers));

export const updatePushNotificationSettings = (settings: Record<string, unknown>) =>
  readBody(apiClient.put<unknown>('/settings/notifications', settings));
