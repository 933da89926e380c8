import { Stack } from 'expo-router';

import { standardSubHeader } from './headers';
import { activitiesHeader, connectionsHeader } from './searchHeaders';
import { useOpenScreenParams } from './useOpenScreenParams';

const getTitle = ({ params }: { params?: { username?: unknown } }) =>
  typeof params?.username === 'string' ? params.username : '';

/** The screens of another member. */
export function UserLayout() {
  // If the app starts with another screen, the profile is mounted below it and needs the member.
  const { userId } = useOpenScreenParams();
  return (
    <Stack initialRouteName="profile" screenOptions={{ header: standardSubHeader }}>
      <Stack.Screen name="profile" options={{ title: 'Profile' }} initialParams={{ userId }} />
      <Stack.Screen name="activities" options={({ route }) => ({ title: getTitle(route), header: activitiesHeader })} />
      <Stack.Screen name="collection" options={{ title: 'Collection' }} />
      <Stack.Screen name="social" options={({ route }) => ({ title: getTitle(route), header: connectionsHeader })} />
    </Stack>
  );
}
