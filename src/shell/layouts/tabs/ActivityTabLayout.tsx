import { Stack } from 'expo-router';

import { sectionHeaderWithoutRule } from '../headers';
import { sharedScreens } from './sharedScreens';

export const ActivityTabLayout = () => (
  <Stack initialRouteName="activityLanding" screenOptions={{ headerBackButtonDisplayMode: 'minimal' }}>
    <Stack.Screen name="activityLanding" options={{ title: 'Activity', header: sectionHeaderWithoutRule }} />
    {sharedScreens()}
  </Stack>
);
