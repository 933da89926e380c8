import { Stack, useRouter, type NativeStackHeaderProps } from 'expo-router';
import { useIntl } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { ROUTES } from '@/constants/routes';
import { testSettingsButton } from '@/constants/testIds';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { HomeHeader } from '@/features/home/HomeHeader';
import { defineMessages } from '@/utils/defineMessages';

import { standardSubHeader, startAlignedStandardHeader } from '../headers';
import { aboveTabBar } from '../initialParams';
import { sharedScreens } from './sharedScreens';

const messages = defineMessages({
  readyToReview: { id: 'gXvCDiaw', defaultMessage: 'Ready to Review' },
  settings: { defaultMessage: 'settings', id: 'oFJ8Henf' },
  notifications: { id: 'NAidKbB0', defaultMessage: 'Notifications' },
});

function NotificationsHeader({ options, route }: NativeStackHeaderProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  return (
    <ScreenHeader
      type={SCREEN_TYPE.SUB}
      title={options.title}
      analyticsMeta={getMeta(route.name)}
      rightActions={
        <ScreenHeaderAction
          variant="icon"
          icon="Gear"
          isTrailing
          accessibilityLabel={formatMessage(messages.settings)}
          testID={testSettingsButton}
          onPress={() => router.navigate(`/${ROUTES.HOME_NOTIFICATION_SETTINGS}`)}
        />
      }
    />
  );
}

export function HomeTabLayout() {
  const { formatMessage } = useIntl();
  const notifications = formatMessage(messages.notifications);
  return (
    <Stack
      initialRouteName="home"
      screenOptions={{ header: standardSubHeader, headerBackButtonDisplayMode: 'minimal' }}
    >
      <Stack.Screen name="home" options={{ title: 'Home', header: () => <HomeHeader /> }} />
      {sharedScreens()}
      <Stack.Screen
        name="bulkImportsQueue"
        options={{ title: formatMessage(messages.readyToReview), header: startAlignedStandardHeader }}
        initialParams={{ title: 'Ready to Review' }}
      />
      <Stack.Screen name="(links)" options={{ headerShown: false }} />
      <Stack.Screen name="inAppMessage" options={{ title: '' }} initialParams={aboveTabBar} />
      <Stack.Screen
        name="inAppMessages"
        options={{ title: notifications, header: (props) => <NotificationsHeader {...props} /> }}
        initialParams={aboveTabBar}
      />
      <Stack.Screen name="notificationSettings" options={{ title: notifications }} initialParams={aboveTabBar} />
      <Stack.Screen name="notificationSetting" options={{ title: '' }} initialParams={aboveTabBar} />
    </Stack>
  );
}
