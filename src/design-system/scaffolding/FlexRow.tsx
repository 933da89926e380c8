import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type FlexRowProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

export const FlexRow = ({ children, style }: FlexRowProps) => <View style={[styles.row, style]}>{children}</View>;

const styles = StyleSheet.create({ row: { alignItems: 'center', flexDirection: 'row' } });
