import { Stack, usePathname } from 'expo-router';

import { ROUTES } from '@/constants/routes';
import { opacityTransition } from '@/navigation/opacityTransition';

import { closableHeader } from './headers';

const overPages = { presentation: 'card', ...opacityTransition } as const;
const noteForm = { ...overPages, gestureEnabled: false, headerShown: true, header: closableHeader } as const;

const collectionList = { screen: ROUTES.CELLAR_STACK, params: { screen: ROUTES.CELLAR_SCOPE, initial: false } };

/** Pages and sheets that belong to a screen in the tabs. When the app starts with one of them, the way back leads there. */
const screensBeneath: Record<string, object> = {
  bulkImport: { screen: ROUTES.HOME_STACK, params: { screen: ROUTES.BULK_IMPORTS_QUEUE, initial: false } },
  [ROUTES.CELLAR_FILTERS]: collectionList,
  [ROUTES.FILTER_BLOCK_BOTTOM_SHEET]: collectionList,
};

/** The tabs, and the pages that cover them. */
export function ContentLayout() {
  const [, folder = ''] = usePathname().split('/');
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen initialParams={screensBeneath[folder]} name="(tabs)" />
      <Stack.Screen name="bottles" options={overPages} />
      <Stack.Screen name="user" />
      <Stack.Screen name="action" />
      <Stack.Screen name="wine" />
      <Stack.Screen name="bulkImport" />
      <Stack.Screen name="cellarChat" options={{ ...overPages, gestureEnabled: false }} />
      <Stack.Screen name="addTastingNote" options={{ ...noteForm, title: 'Public Review' }} />
      <Stack.Screen name="editTastingNote" options={{ ...noteForm, title: 'Edit Review' }} />
      <Stack.Screen name="viewImage" options={{ presentation: 'transparentModal' }} />
    </Stack>
  );
}
