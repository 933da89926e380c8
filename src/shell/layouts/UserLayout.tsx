import { Stack, type NativeStackHeaderProps } from 'expo-router';

import { getMeta } from '@/analytics/getMeta';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { useGoBack } from '@/navigation/opening/useGoBack';

/** A link opens a member's profile with nothing below it. */
function UserHeader({ options, route }: NativeStackHeaderProps) {
  const goBack = useGoBack();
  return (
    <ScreenHeader
      type={SCREEN_TYPE.SUB}
      title={options.title}
      backOverride={goBack}
      analyticsMeta={getMeta(route.name)}
    />
  );
}

/** These are about the member whose name the opener passes. */
const titledByMember = ({ route: { params } }: { route: { params?: { username?: unknown } } }) => ({
  title: typeof params?.username === 'string' ? params.username : '',
});

/** The screens of another member. */
export const UserLayout = () => (
  <Stack initialRouteName="profile" screenOptions={{ header: (props) => <UserHeader {...props} /> }}>
    <Stack.Screen name="profile" options={{ title: 'Profile' }} />
    <Stack.Screen name="activities" options={titledByMember} />
    <Stack.Screen name="collection" options={{ title: 'Collection' }} />
    <Stack.Screen name="social" options={titledByMember} />
  </Stack>
);
