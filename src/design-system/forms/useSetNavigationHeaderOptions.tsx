import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

import { ModalScreenHeader, type ModalScreenHeaderProps } from './ModalScreenHeader';

type HeaderOptions = {
  title?: string;
  header: (props: { options: { title?: string } }) => React.ReactNode;
};
type ScreenNavigation = { setOptions: (options: Partial<HeaderOptions>) => void };

/** Sets the header of the current screen. The title remains that of the layout. */
export function useSetNavigationHeaderOptions({ headerProps }: { headerProps: ModalScreenHeaderProps }) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    navigation.setOptions({
      header: ({ options }) => <ModalScreenHeader {...headerProps} title={options.title} />,
    });
  }, [headerProps, navigation]);
}
