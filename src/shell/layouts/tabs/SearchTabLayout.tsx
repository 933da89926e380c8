import { Stack } from 'expo-router';

import { sharedScreens } from './sharedScreens';

export const SearchTabLayout = () => (
  <Stack initialRouteName="search" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="search" />
    {sharedScreens()}
  </Stack>
);
