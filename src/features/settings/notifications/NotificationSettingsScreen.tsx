import { Fragment } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';
import { Divider } from 'react-native-paper';

import { ROUTES } from '@/constants/routes';
import { testNotificationSettingsScreen } from '@/constants/testIds';
import { useGetCurrentTab } from '@/navigation/currentRoute/useGetCurrentTab';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';
import { PushNotificationNag } from '@/widgets/notifications/PushNotificationNag';

import { notificationSections, type NotificationCategory } from './notificationCategories';
import { NotificationSettingLabelItem } from './NotificationSettingLabelItem';
import { InnerSection, InnerSectionHeader, InnerSectionItems, Middle } from './pageSections';
import { SettingsPlaceholder } from './SettingsPlaceholder';
import { useNotificationSettings, type StoredSettings } from './useNotificationSettings';

const channels = defineMessages({
  both: { defaultMessage: 'Push, Email', id: '8iUxVj7E' },
  email: { defaultMessage: 'Email', id: 'sy+pv5U9' },
  push: { defaultMessage: 'Push', id: 'GN9UDBHU' },
  none: { defaultMessage: 'None', id: '450Fty8l' },
});

type Keys = Pick<NotificationCategory, 'emailSettingKey' | 'pushSettingKey'>;

/** Names the enabled channels. */
function getSubText(settings: StoredSettings, { emailSettingKey, pushSettingKey }: Keys): MessageDescriptor {
  const hasEmail = !!emailSettingKey && settings[emailSettingKey] === true;
  const hasPush = !!pushSettingKey && settings[pushSettingKey] === true;
  if (hasEmail) return hasPush ? channels.both : channels.email;
  return hasPush ? channels.push : channels.none;
}

export function NotificationSettingsScreen() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const isInHome = useGetCurrentTab() === '(home)';
  const { notificationSettings, hasFailed, retry } = useNotificationSettings();
  if (!notificationSettings) return <SettingsPlaceholder hasFailed={hasFailed} retry={retry} />;

  const open = (
    title: MessageDescriptor,
    { headerText, descriptionText, emailSettingKey, pushSettingKey }: NotificationCategory,
  ) =>
    openRoute(isInHome ? ROUTES.HOME_NOTIFICATION_SETTING : ROUTES.NOTIFICATION_SETTING, {
      headerText: formatMessage(headerText),
      descriptionText: formatMessage(descriptionText),
      title: formatMessage(title),
      ...(emailSettingKey && { emailSettingKey }),
      ...(pushSettingKey && { pushSettingKey }),
    });

  return (
    <Middle testID={testNotificationSettingsScreen}>
      <PushNotificationNag persistent />
      {notificationSections.map(({ title, subtitle, categories }) => (
        <InnerSection key={title.id}>
          <InnerSectionHeader headerText={formatMessage(title)} subHeaderText={formatMessage(subtitle)} />
          <InnerSectionItems>
            {categories.map((category, index) => (
              <Fragment key={category.icon}>
                {index > 0 && <Divider />}
                <NotificationSettingLabelItem
                  icon={category.icon}
                  onPress={() => open(title, category)}
                  subText={formatMessage(getSubText(notificationSettings, category))}
                  text={formatMessage(category.label)}
                />
              </Fragment>
            ))}
          </InnerSectionItems>
        </InnerSection>
      ))}
    </Middle>
  );
}
