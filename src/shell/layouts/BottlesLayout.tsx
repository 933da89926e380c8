import { Stack } from 'expo-router';

export const BottlesLayout = () => <Stack initialRouteName="index" screenOptions={{ headerShown: false }} />;
