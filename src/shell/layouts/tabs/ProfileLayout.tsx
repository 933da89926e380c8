import { Stack, type NativeStackHeaderProps } from 'expo-router';

import { getMeta } from '@/analytics/getMeta';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

import { closableHeader, sectionHeader } from '../headers';
import { aboveTabBar } from '../initialParams';
import { activitiesHeader, connectionsHeader } from '../searchHeaders';

const header = ({ options, route }: NativeStackHeaderProps) => (
  <ScreenHeader type={SCREEN_TYPE.SUB} title={options.title ?? route.name} analyticsMeta={getMeta(route.name)} />
);

export function ProfileLayout() {
  const title = useAppSelector(selectMyProfile).Name;
  return (
    <Stack initialRouteName="my" screenOptions={{ header }}>
      <Stack.Screen name="my" options={{ title: 'Profile', header: sectionHeader }} />
      <Stack.Screen name="accountSettings" options={{ title: 'Account Settings' }} initialParams={aboveTabBar} />
      <Stack.Screen name="betaFeatures" options={{ title: 'Beta Features' }} initialParams={aboveTabBar} />
      <Stack.Screen name="contactUs" options={{ title: 'Contact Us' }} />
      <Stack.Screen name="displaySettings" options={{ title: 'Display Preferences' }} initialParams={aboveTabBar} />
      <Stack.Screen
        name="editProfile"
        options={{ title: 'Edit Profile', header: closableHeader }}
        initialParams={aboveTabBar}
      />
      <Stack.Screen name="editProfileImage" options={{ title: 'Profile Image' }} />
      <Stack.Screen name="licenses" options={{ title: 'Licenses' }} />
      <Stack.Screen name="myActivities" options={{ title, header: activitiesHeader }} />
      <Stack.Screen name="myCharts" options={{ title: 'My Charts' }} />
      <Stack.Screen name="notificationSetting" options={{ title: '' }} initialParams={aboveTabBar} />
      <Stack.Screen name="notificationSettings" options={{ title: 'Notifications' }} initialParams={aboveTabBar} />
      <Stack.Screen name="privacySettings" options={{ title: 'Privacy Settings' }} initialParams={aboveTabBar} />
      <Stack.Screen
        name="requestAccountRemoval"
        options={{ title: 'Request Account Removal' }}
        initialParams={aboveTabBar}
      />
      <Stack.Screen name="settings" options={{ title: 'Settings' }} />
      <Stack.Screen name="social" options={{ title, header: connectionsHeader }} />
    </Stack>
  );
}
