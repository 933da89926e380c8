import Svg, { Text, type SvgProps } from 'react-native-svg';

import { fontConfig } from '@/design-system/theme/typography';

const NAME = 'Vivino';

/** The service that reads labels. Shows its name instead of its logo, which the app doesn't include. */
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
