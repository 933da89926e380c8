import { Tabs } from 'expo-router/js-tabs';
import { useEffect, useState } from 'react';
import type { ColorValue } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { testActivityTab, testCollectionTab, testHomeTab, testProfileTab, testSearchTab } from '@/constants/testIds';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { whenIdle } from '@/utils/whenIdle';

import { BottomTabBar } from '../../tabBar/BottomTabBar';

const icon = (glyph: string) =>
  function TabIcon({ focused, color, size }: { focused: boolean; color: ColorValue; size: number }) {
    return <QuorvelIcon name={focused ? `${glyph}Fill` : glyph} color={color} size={size} />;
  };

const tabs = [
  { name: ROUTES.HOME_STACK, title: 'Home', tabBarIcon: icon('House'), tabBarButtonTestID: testHomeTab },
  {
    name: ROUTES.CELLAR_STACK,
    title: 'Collection',
    tabBarIcon: icon('WineBin'),
    tabBarButtonTestID: testCollectionTab,
  },
  {
    name: ROUTES.SEARCH_STACK,
    title: 'Search',
    tabBarIcon: icon('MagnifyingGlass'),
    tabBarButtonTestID: testSearchTab,
  },
  {
    name: ROUTES.ACTIVITY_STACK,
    title: 'Activity',
    tabBarIcon: icon('ListBullets'),
    tabBarButtonTestID: testActivityTab,
  },
  {
    name: ROUTES.PROFILE_STACK,
    title: 'Profile',
    tabBarIcon: icon('UserCircle'),
    tabBarButtonTestID: testProfileTab,
  },
];

/** Prerendered, so that they open immediately. */
const preparedTabs: string[] = [ROUTES.CELLAR_STACK, ROUTES.PROFILE_STACK, ROUTES.ACTIVITY_STACK];

// Navigating to a screen in a tab returns to it if it is mounted, instead of pushing a second one.
const returnToMounted = { pop: true };

export function TabsLayout() {
  // The visible tab renders first, then the prepared ones one by one: a press would otherwise have to wait for several.
  const [prerenderedCount, setPrerenderedCount] = useState(0);
  useEffect(() => {
    if (prerenderedCount < preparedTabs.length) whenIdle(() => setPrerenderedCount(prerenderedCount + 1));
  }, [prerenderedCount]);
  return (
    <Tabs
      initialRouteName={ROUTES.HOME_STACK}
      backBehavior="history"
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <BottomTabBar {...props} />}
    >
      {tabs.map(({ name, ...options }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{ ...options, lazy: !preparedTabs.slice(0, prerenderedCount).includes(name) }}
          initialParams={returnToMounted}
        />
      ))}
    </Tabs>
  );
}
