import { useEffect, useEffectEvent, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { watchForeground } from '@/platform/appState';
import { pushNotifications } from '@/platform/pushNotifications';
import type { NotificationPermission } from '@/platform/pushNotifications/types';
import { openSystemSettings } from '@/platform/systemSettings';
import { selectPushNotificationSettings, setPushNotificationNagSettings } from '@/store/preferences/preferencesSlice';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getStoredDeviceToken, storeDeviceToken, withdrawDeviceToken } from './deviceToken';
import { shouldNagNow } from './nagSchedule';

export function useNotifications() {
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const settings = useAppSelector(selectPushNotificationSettings);
  /** Unset until it has been read once. */
  const [status, setStatus] = useState<NotificationPermission>();

  const reportChange = (selection: 'granted' | 'disabled') =>
    track(EVENTS.DETECTED_PERMISSION_CHANGE, {
      variant: VARIANT.NOTIFICATIONS,
      selection,
      entity: ENTITY.PERMISSION_CHANGE,
      action: ACTIONS.DETECTED,
    });

  const withdraw = async (token: string) => {
    reportChange('disabled');
    await withdrawDeviceToken(token);
  };

  const readAtStart = useEffectEvent(async () => {
    const permission = await pushNotifications.getPermission();
    const token = getStoredDeviceToken();
    if (permission === 'granted' && !token) {
      reportChange('granted');
      void storeDeviceToken(permission);
    } else if (permission !== 'granted' && token) {
      await withdraw(token);
    }
    return permission;
  });

  const readOnReturn = useEffectEvent(async () => {
    const permission = await pushNotifications.getPermission();
    const token = getStoredDeviceToken();
    // Each time, because the system may have issued a new token.
    if (permission === 'granted') void storeDeviceToken(permission);
    else if (permission === 'denied' && token) await withdraw(token);
    return permission;
  });

  useEffect(() => {
    void readAtStart().then(setStatus);
    return watchForeground({ onReturn: () => void readOnReturn().then(setStatus) });
  }, []);

  /** Requests the permission, or reports that the member skipped it. Resolves to whether notifications are on now. */
  const turnOnNotifications = async (screenName: string, { skipped = false } = {}): Promise<boolean> => {
    const reportRequest = (selection: 'skipped' | 'granted' | 'denied') =>
      track(EVENTS.COMPLETE_PERMISSION_REQUEST, {
        variant: VARIANT.NOTIFICATIONS,
        category: CATEGORIES.ONBOARDING,
        selection,
        entity: ENTITY.PERMISSION_REQUEST,
        action: ACTIONS.COMPLETE,
        screen_name: screenName,
      });

    if (skipped) {
      reportRequest('skipped');
      return false;
    }
    if (!pushNotifications.isAvailable) return false;
    if (status === 'denied') {
      openSystemSettings();
      return false;
    }
    const permission = await withoutForegroundRefresh(pushNotifications.requestPermission);
    reportRequest(permission === 'granted' ? 'granted' : 'denied');
    void storeDeviceToken(permission);
    setStatus(permission);
    return permission === 'granted';
  };

  const shouldNag = status !== undefined && status !== 'granted' && shouldNagNow(settings);

  const notNow = () =>
    void dispatch(
      setPushNotificationNagSettings({ lastNagMillis: Date.now(), dismissCount: settings.dismissCount + 1 }),
    );

  return { status, shouldNag, notNow, turnOnNotifications };
}
