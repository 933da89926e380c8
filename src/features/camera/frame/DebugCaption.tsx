import { StyleSheet } from 'react-native';

import { Text } from '@/design-system/text/Text';

/** Names the active camera in builds with `enableCameraDebug`. */
export const DebugCaption = ({ text }: { text: string }) => <Text style={styles.caption}>{text}</Text>;

const styles = StyleSheet.create({
  caption: { bottom: 0, color: 'red', position: 'absolute', textAlign: 'center', width: '100%', zIndex: 400 },
});
