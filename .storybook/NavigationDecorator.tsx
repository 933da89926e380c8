import {
  createNavigatorFactory,
  NavigationContainer,
  NavigationIndependentTree,
  StackRouter,
  useNavigationBuilder,
} from 'expo-router/react-navigation';
import type { ReactNode } from 'react';

function OneScreenNavigator({ children }: { children: ReactNode }) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{descriptors[state.routes[state.index]!.key]!.render()}</NavigationContent>;
}

const Stack = createNavigatorFactory(OneScreenNavigator)();

/** For stories that read or change the navigation state. Isolates them in their own stack. */
export const NavigationDecorator = ({ children }: { children: ReactNode }) => (
  <NavigationIndependentTree>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="MyStorybookScreen">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </NavigationIndependentTree>
);
