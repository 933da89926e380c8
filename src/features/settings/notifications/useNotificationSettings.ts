import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import { enqueueChange, getLastChange } from '@/api/client/enqueueChange';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { AlertSettings } from '@/api/records/settings';
import { fetchNotificationSettings, updateNotificationSettings } from '@/api/settings';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

import type { AlertKey } from './notificationCategories';

const messages = defineMessages({
  notFetched: { defaultMessage: 'Failed to retrieve notification settings.', id: '7L28E9e3' },
});

/** As received: the service may omit some. */
export type StoredSettings = Partial<AlertSettings>;

/** One subject for all settings, because each response contains all of them. */
const SUBJECT = 'notifications';

/** Refetches if a change was made during the request: the response may be older. */
async function fetchCurrentSettings(): Promise<StoredSettings | undefined> {
  const changeBefore = getLastChange(SUBJECT);
  await changeBefore;
  const settings = await fetchNotificationSettings().catch(() => undefined);
  return getLastChange(SUBJECT) === changeBefore ? settings : fetchCurrentSettings();
}

/** The notification settings, refetched whenever the screen is focused. */
export function useNotificationSettings() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const runWhileFocused = useRunWhileFocused();
  const getIsFocused = useGetIsFocused();
  const [notificationSettings, setNotificationSettings] = useState<StoredSettings>();
  const [hasFailed, setHasFailed] = useState(false);

  const fetchSettings = () =>
    fetchCurrentSettings().then((settings) => {
      setHasFailed(!settings);
      if (settings) setNotificationSettings(settings);
      // Without any settings, the page itself shows the error.
      else if (getIsFocused() && notificationSettings)
        sendMessage({ type: 'error', position: 'top', message: formatMessage(messages.notFetched) });
    });

  const fetchOnFocus = useEffectEvent(() => void fetchSettings());
  useEffect(() => runWhileFocused(() => fetchOnFocus()), [runWhileFocused]);

  const retry = () => {
    setHasFailed(false);
    void fetchSettings();
  };

  const getSettingValue = (key: AlertKey) => notificationSettings?.[key];

  /** Throws if the change fails: the switch stays as it was. */
  const toggleSetting = async (key: AlertKey) => {
    if (!notificationSettings) return;
    const isOn = !getSettingValue(key);
    const settings = await sendAndCheck(
      () => enqueueChange(SUBJECT, () => updateNotificationSettings({ [key]: isOn })),
      async () => {
        const current = await fetchCurrentSettings();
        if (!current) throw new Error('No settings');
        setNotificationSettings(current);
        return !!current[key] === isOn && current;
      },
    );
    if (settings) setNotificationSettings(settings);
    else await fetchSettings();
  };

  return { notificationSettings, hasFailed, retry, toggleSetting, getSettingValue };
}
