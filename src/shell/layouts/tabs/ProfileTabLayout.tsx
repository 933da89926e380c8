import { Stack } from 'expo-router';

import { sharedScreens } from './sharedScreens';

export const ProfileTabLayout = () => (
  <Stack initialRouteName="profile">
    <Stack.Screen name="profile" options={{ headerShown: false }} />
    {sharedScreens()}
  </Stack>
);
