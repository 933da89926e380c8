import Svg, { Path } from 'react-native-svg';

import { PRODUCT_NAME } from '@/design-system/brand/QuorvelSVG';
import { LABEL_PATH, NAME_PATH, WINE_PATH } from '@/design-system/brand/wordmarkPaths';

/** The logo of the portal. */
export const SvgComponent = ({ height = 80, width = 195 }: { height?: number; width?: number }) => (
  <Svg accessibilityLabel={PRODUCT_NAME} accessibilityRole="image" height={height} viewBox="0 0 96 38" width={width}>
    <Path d={LABEL_PATH} fill="#94252B" />
    <Path d={WINE_PATH} fill="#6F1B22" />
    <Path d={NAME_PATH} fill="#FFFFFF" />
  </Svg>
);
