import { Stack } from 'expo-router';

import { standardSubHeader } from './headers';

/** These are about the member whose name the opener passes. */
const titledByMember = ({ route: { params } }: { route: { params?: { username?: unknown } } }) => ({
  title: typeof params?.username === 'string' ? params.username : '',
});

/** The screens of another member. */
export const UserLayout = () => (
  <Stack initialRouteName="profile" screenOptions={{ header: standardSubHeader }}>
    <Stack.Screen name="profile" options={{ title: 'Profile' }} />
    <Stack.Screen name="activities" options={titledByMember} />
    <Stack.Screen name="collection" options={{ title: 'Collection' }} />
    <Stack.Screen name="social" options={titledByMember} />
  </Stack>
);
