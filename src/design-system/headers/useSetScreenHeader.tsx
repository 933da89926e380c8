import { useNavigation, type NativeStackHeaderProps } from 'expo-router';
import { useLayoutEffect, type ReactNode } from 'react';

import { getMeta } from '@/analytics/getMeta';

import { SCREEN_TYPE, ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

type HeaderOptions = { title?: string; header: (props: NativeStackHeaderProps) => ReactNode };
type ScreenNavigation = { setOptions: (options: HeaderOptions) => void };

/** Sets the header of the current screen. Without a `title` it keeps that of the layout. */
export function useSetScreenHeader(headerProps: ScreenHeaderProps) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...(headerProps.title && { title: headerProps.title }),
      header: ({ options, route }) => (
        <ScreenHeader
          analyticsMeta={getMeta(route.name)}
          type={SCREEN_TYPE.SUB}
          {...headerProps}
          title={headerProps.title ?? options.title}
        />
      ),
    });
  }, [headerProps, navigation]);
}
