import type { ComponentProps } from 'react';
import { ActivityIndicator as KitIndicator } from 'react-native-paper';

const LABEL = 'loading';

export const ActivityIndicator = (props: ComponentProps<typeof KitIndicator>) => (
  <KitIndicator accessibilityLabel={LABEL} {...props} />
);
