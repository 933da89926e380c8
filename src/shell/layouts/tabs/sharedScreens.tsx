import { Stack } from 'expo-router';

import { standardSubHeader } from '../headers';
import { aboveTabBar } from '../initialParams';

/** The screens that each tab has a copy of. A function, since a stack only reads its own children. */
export const sharedScreens = () => [
  <Stack.Screen key="wine/details" name="wine/details" options={{ headerShown: true, header: standardSubHeader }} />,
  <Stack.Screen
    key="printableWineList"
    name="printableWineList"
    options={{ headerShown: true, header: standardSubHeader, title: 'Printable Wine List' }}
    initialParams={aboveTabBar}
  />,
];
