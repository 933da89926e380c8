import { Stack } from 'expo-router';

import { opacityTransition } from '@/navigation/opacityTransition';

const overPages = { presentation: 'card', ...opacityTransition } as const;

/** The tabs, and the pages that cover them. */
export const ContentLayout = () => (
  <Stack screenOptions={{ headerShown: false }}>
    <Stack.Screen name="(tabs)" />
    <Stack.Screen name="bottles" options={overPages} />
    <Stack.Screen name="user" />
    <Stack.Screen name="action" />
    <Stack.Screen name="wine" />
    <Stack.Screen name="bulkImport" />
    <Stack.Screen name="cellarChat" options={{ ...overPages, gestureEnabled: false }} />
    <Stack.Screen name="addTastingNote" options={{ ...overPages, gestureEnabled: false, title: 'Public Review' }} />
    <Stack.Screen name="editTastingNote" options={{ ...overPages, gestureEnabled: false, title: 'Edit Review' }} />
    <Stack.Screen name="viewImage" options={{ presentation: 'transparentModal' }} />
  </Stack>
);
