import { useIntl } from 'react-intl';
import { Divider } from 'react-native-paper';

import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { optional, oneOf, text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { useNotificationContext } from '@/widgets/notifications/NotificationProvider';
import { PushNotificationNag } from '@/widgets/notifications/PushNotificationNag';

import { SwitchRow } from '../SwitchRow';
import { alertKeys, type AlertKey } from './notificationCategories';
import { InnerSection, InnerSectionHeader, InnerSectionItems, Middle } from './pageSections';
import { SettingsPlaceholder } from './SettingsPlaceholder';
import { useNotificationSettings } from './useNotificationSettings';

const messages = defineMessages({
  push: { defaultMessage: 'Push Notifications', id: 'r8K+Imaq' },
  email: { defaultMessage: 'Email Notifications', id: '1V1nJ/AV' },
});

const params = {
  headerText: text,
  descriptionText: text,
  emailSettingKey: optional(oneOf(alertKeys)),
  pushSettingKey: optional(oneOf(alertKeys)),
  title: optional(text),
};

/** Push and e-mail switches for one category of notifications. */
export const NotificationSettingScreen = withRouteParams(params, function NotificationSettingScreen(routeParams) {
  const { headerText, descriptionText, emailSettingKey, pushSettingKey, title = '' } = routeParams;
  const { formatMessage } = useIntl();
  const { sendDefaultErrorMessage } = useSnackbar();
  const { shouldNag } = useNotificationContext();
  const runWhenFocused = useRunWhenFocused();
  const { hasFailed, notificationSettings, retry, getSettingValue, toggleSetting } = useNotificationSettings();
  useSetScreenHeader({ title });

  const toggle = (key: AlertKey) => toggleSetting(key).catch(() => runWhenFocused(sendDefaultErrorMessage));

  const getSwitch = (label: keyof typeof messages, key: AlertKey | undefined) => {
    const value = key && getSettingValue(key);
    if (!key || value === undefined) return [];
    return (
      <SwitchRow key={key} label={formatMessage(messages[label])} onChange={() => void toggle(key)} value={value} />
    );
  };
  const switches = [getSwitch('push', pushSettingKey), getSwitch('email', emailSettingKey)].flat();
  // The service may not have the settings that an old link asks for.
  if (!switches.length) return <SettingsPlaceholder hasFailed={hasFailed || !!notificationSettings} retry={retry} />;

  return (
    <Middle>
      {shouldNag && <PushNotificationNag />}
      <InnerSection>
        <InnerSectionHeader headerText={headerText} subHeaderText={descriptionText} />
        <InnerSectionItems>
          {switches[0]}
          {switches.length > 1 && <Divider />}
          {switches[1]}
        </InnerSectionItems>
      </InnerSection>
    </Middle>
  );
});
