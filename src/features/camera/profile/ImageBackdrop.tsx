import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { CropFrame } from './circleCrop';

/** Covers everything except the circle: outlines in opposite directions leave a hole. */
function getMaskPath({ width, height, top, diameter }: CropFrame) {
  const radius = diameter / 2;
  const half = `a${radius} ${radius} 0 0 1`;
  return `M0 0V${height}H${width}V0ZM${width / 2} ${top}${half} 0 ${diameter}${half} 0 ${-diameter}Z`;
}

const RADIUS = 4;

/** Marks the corners of the square around the circle. */
function getCornersPath({ width, top, diameter }: CropFrame) {
  const left = (width - diameter) / 2;
  const arm = diameter / 20;
  const corners = [
    { x: left, y: top, right: 1, down: 1 },
    { x: left + diameter, y: top, right: -1, down: 1 },
    { x: left + diameter, y: top + diameter, right: -1, down: -1 },
    { x: left, y: top + diameter, right: 1, down: -1 },
  ];
  return corners
    .map(({ x, y, right, down }) => {
      const corner = `a${RADIUS} ${RADIUS} 0 0 ${right === down ? 1 : 0} ${RADIUS * right} ${-RADIUS * down}`;
      return `M${x} ${y + arm * down}V${y + RADIUS * down}${corner}H${x + arm * right}`;
    })
    .join('');
}

type ImageBackdropProps = {
  frame: CropFrame;
  /** Hides everything outside the circle. */
  isSavePressed: boolean;
};

export function ImageBackdrop({ frame, isSavePressed }: ImageBackdropProps) {
  const { black, white } = useCustomTheme().colors;
  return (
    <Svg aria-hidden height={frame.height} style={styles.cover} width={frame.width}>
      <Path d={getMaskPath(frame)} fill={isSavePressed ? black : `${black}cc`} />
      {!isSavePressed && <Path d={getCornersPath(frame)} fill="none" stroke={white} strokeWidth={2} />}
    </Svg>
  );
}

const styles = StyleSheet.create({ cover: { left: 0, position: 'absolute', top: 0 } });
