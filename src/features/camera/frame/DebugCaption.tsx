import { StyleSheet } from 'react-native';

import { Text } from '@/design-system/text/Text';

/** Names the camera in use, for builds in which the cameras are tried out. */
export const DebugCaption = ({ text }: { text: string }) => <Text style={styles.caption}>{text}</Text>;

const styles = StyleSheet.create({
  caption: { bottom: 0, color: 'red', position: 'absolute', textAlign: 'center', width: '100%', zIndex: 400 },
});
