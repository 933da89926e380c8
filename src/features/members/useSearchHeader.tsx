import { useNavigation } from 'expo-router';
import { useLayoutEffect, type ComponentProps, type ReactNode } from 'react';

import { ProfileSearchHeader } from '@/widgets/members/ProfileSearchHeader';

type ScreenNavigation = { setOptions: (options: { header: () => ReactNode }) => void };

/** Replaces the disabled search header that the route shows while the screen opens. */
export function useSearchHeader(headerProps: ComponentProps<typeof ProfileSearchHeader>) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    navigation.setOptions({ header: () => <ProfileSearchHeader {...headerProps} /> });
  }, [headerProps, navigation]);
}
