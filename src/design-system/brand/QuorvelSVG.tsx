import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';

import { globalColorsTokens } from '../theme/colors';
import { LABEL_PATH, NAME_PATH, WINE_PATH } from './wordmarkPaths';

/** Never translated. */
export const PRODUCT_NAME = 'Quorvel';

type QuorvelSVGProps = { width?: number; height?: number };

export const QuorvelSVG = memo(({ width = 96, height = 38 }: QuorvelSVGProps) => (
  <Svg accessibilityLabel={PRODUCT_NAME} accessibilityRole="image" height={height} viewBox="0 0 96 38" width={width}>
    <Path d={LABEL_PATH} fill="#94252B" />
    <Path d={WINE_PATH} fill="#522524" />
    <Path d={NAME_PATH} fill={globalColorsTokens.white} />
  </Svg>
));

QuorvelSVG.displayName = 'QuorvelSVG';
