import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';

type LoadingProps = { isOnBlack?: boolean; style?: StyleProp<ViewStyle> };

/** A spinner over its parent's content. */
export const Loading = ({ isOnBlack, style }: LoadingProps) => (
  <View style={[StyleSheet.absoluteFill, styles.cover, style]}>
    <ActivityIndicator isOnBlack={isOnBlack} size="large" />
  </View>
);

const styles = StyleSheet.create({ cover: { alignItems: 'center', justifyContent: 'center' } });
