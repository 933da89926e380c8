import { Stack, useGlobalSearchParams } from 'expo-router';

import { standardSubHeader } from './headers';
import { activitiesHeader, connectionsHeader } from './searchHeaders';

/** These are about the member whose name the opener passes. */
const getTitle = ({ params }: { params?: { username?: unknown } }) =>
  typeof params?.username === 'string' ? params.username : '';

/** The screens of another member. */
export function UserLayout() {
  // The profile lies beneath another screen with which the app starts, and has to know its member then.
  const { userId } = useGlobalSearchParams();
  return (
    <Stack initialRouteName="profile" screenOptions={{ header: standardSubHeader }}>
      <Stack.Screen name="profile" options={{ title: 'Profile' }} initialParams={{ userId }} />
      <Stack.Screen name="activities" options={({ route }) => ({ title: getTitle(route), header: activitiesHeader })} />
      <Stack.Screen name="collection" options={{ title: 'Collection' }} />
      <Stack.Screen name="social" options={({ route }) => ({ title: getTitle(route), header: connectionsHeader })} />
    </Stack>
  );
}
