import { Stack } from 'expo-router';

/** The addresses of the service's website; each opens the screen that it stands for. */
export const LinksLayout = () => <Stack screenOptions={{ headerShown: false }} />;
