import { isLoaded } from 'expo-font';
import { use } from 'react';
import { StyleSheet, Text, type ColorValue, type TextProps } from 'react-native';

import { TextScale } from '../text/TextScale';
import selection from './selection.json';

const FONT = 'QuorvelIcons';

export const glyphMap = new Map(
  selection.icons.map(({ properties: { name, code } }): [string, string] => [name, String.fromCodePoint(code)]),
);

type QuorvelIconSetProps = Omit<TextProps, 'children'> & { name: string; size?: number; color?: ColorValue };

/**
 * An icon of the app's icon font, which `npm run icons` generates from `selection.json`. Renders no character
 * for unknown names, or while the font isn't loaded: other fonts only have boxes for these characters.
 */
export const QuorvelIconSet = ({ name, size = 12, color, style, ...rest }: QuorvelIconSetProps) => (
  <Text
    key={use(TextScale)}
    allowFontScaling={false}
    selectable={false}
    {...rest}
    style={[{ color, fontSize: size }, style, styles.font]}
  >
    {isLoaded(FONT) ? glyphMap.get(name) : undefined}
  </Text>
);

const styles = StyleSheet.create({ font: { fontFamily: FONT, fontStyle: 'normal', fontWeight: 'normal' } });
