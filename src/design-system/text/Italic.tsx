import { StyleSheet } from 'react-native';

import { Text, type TextProps } from './Text';

/** Slants the font of the variant; for the serif italic, use the weight "italic" of `Text`. */
export const Italic = ({ style, ...rest }: TextProps) => <Text {...rest} style={[styles.italic, style]} />;

const styles = StyleSheet.create({ italic: { fontStyle: 'italic' } });
