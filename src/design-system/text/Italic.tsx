import { StyleSheet } from 'react-native';

import { Text, type TextProps } from './Text';

/** Slants the face of the variant; the serif italic is the weight "italic" of `Text`. */
export const Italic = ({ style, ...rest }: TextProps) => <Text {...rest} style={[styles.italic, style]} />;

const styles = StyleSheet.create({ italic: { fontStyle: 'italic' } });
