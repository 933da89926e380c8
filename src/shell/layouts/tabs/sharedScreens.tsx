import { Stack } from 'expo-router';

import { standardSubHeader } from '../headers';
import { aboveTabBar } from '../initialParams';

/** Screens that each tab has its own copy of. Not a component, since a stack reads only its own children. */
export const sharedScreens = () => [
  <Stack.Screen key="wine/details" name="wine/details" options={{ headerShown: true, header: standardSubHeader }} />,
  <Stack.Screen
    key="printableWineList"
    name="printableWineList"
    options={{ headerShown: true, header: standardSubHeader, title: 'Printable Wine List' }}
    initialParams={aboveTabBar}
  />,
];
