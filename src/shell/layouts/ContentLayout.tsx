import { Stack, usePathname } from 'expo-router';
import { getFocusedRouteNameFromRoute } from 'expo-router/react-navigation';

import { ROUTES } from '@/constants/routes';
import { opacityTransition } from '@/navigation/opacityTransition';

import { closableHeader } from './headers';

const overPages = { presentation: 'card', ...opacityTransition } as const;
const noteForm = { ...overPages, gestureEnabled: false, headerShown: true, header: closableHeader } as const;

/**
 * The complete state of a tab. With `initial: false`, a screen would be added while the tab renders: if a busy browser
 * interrupts that, the router shows the screen, but its state and the URL contain only the tab's first one.
 */
const inTab = (tab: string, ...screens: string[]) => ({
  screen: tab,
  params: { state: { routes: screens.map((name) => ({ name })) } },
});
const collectionList = inTab(ROUTES.CELLAR_STACK, ROUTES.CELLAR_LANDING, ROUTES.CELLAR_SCOPE);

/** Screens in the tabs to go back to if the app starts with one of these pages or sheets. */
const lowerScreens: Record<string, object> = {
  bulkImport: inTab(ROUTES.HOME_STACK, ROUTES.HOME, ROUTES.BULK_IMPORTS_QUEUE),
  [ROUTES.CELLAR_FILTERS]: collectionList,
  [ROUTES.FILTER_BLOCK_BOTTOM_SHEET]: collectionList,
};

export function ContentLayout() {
  const [, folder = ''] = usePathname().split('/');
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen initialParams={lowerScreens[folder]} name="(tabs)" />
      <Stack.Screen name="bottles" options={overPages} />
      <Stack.Screen name="user" />
      <Stack.Screen name="action" />
      <Stack.Screen name="wine" />
      <Stack.Screen
        name="bulkImport"
        // The editor is a card within this screen: on iPhones a swipe from the edge would close both.
        options={({ route }) => ({ gestureEnabled: getFocusedRouteNameFromRoute(route) !== 'editBulkImport' })}
      />
      <Stack.Screen name="cellarChat" options={{ ...overPages, gestureEnabled: false }} />
      <Stack.Screen name="addTastingNote" options={{ ...noteForm, title: 'Public Review' }} />
      <Stack.Screen name="editTastingNote" options={{ ...noteForm, title: 'Edit Review' }} />
      <Stack.Screen name="viewImage" options={{ presentation: 'transparentModal' }} />
    </Stack>
  );
}
