import Svg, { Text, type SvgProps } from 'react-native-svg';

import { fontConfig } from '@/design-system/theme/typography';

const NAME = 'Vivino';

/** Name of the service that reads labels. The app doesn't include its logo. */
export const Vivino = (props: SvgProps) => (
  <Svg
    accessibilityLabel={NAME}
    accessibilityRole="image"
    fill="none"
    height={64}
    viewBox="0 0 65 64"
    width={65}
    {...props}
  >
    <Text fill="currentColor" fontFamily={fontConfig.titleSmall.fontFamily} fontSize={17} x={0.5} y={38}>
      {NAME}
    </Text>
  </Svg>
);
