import { Stack, type NativeStackHeaderProps } from 'expo-router';

import { getMeta } from '@/analytics/getMeta';
import { ScreenHeader, SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { useGoBack } from '@/navigation/useGoBack';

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

/** The screens of another member. */
export const UserLayout = () => (
  <Stack initialRouteName="profile" screenOptions={{ header: (props) => <UserHeader {...props} /> }}>
    <Stack.Screen name="profile" options={{ title: 'Profile' }} />
    <Stack.Screen name="activities" />
    <Stack.Screen name="collection" options={{ title: 'Collection' }} />
    <Stack.Screen name="social" />
  </Stack>
);
