import { Stack } from 'expo-router';

export const ActionLayout = () => (
  <Stack initialRouteName="addBottlesActionSearch" screenOptions={{ headerShown: false }} />
);
