import { StyleSheet, View, type ViewProps } from 'react-native';

type FlexRowProps = Pick<ViewProps, 'children' | 'pointerEvents' | 'style'>;

export const FlexRow = ({ style, ...view }: FlexRowProps) => <View {...view} style={[styles.row, style]} />;

const styles = StyleSheet.create({ row: { alignItems: 'center', flexDirection: 'row' } });
