import { StyleSheet, View } from 'react-native';

import { Text } from '@/design-system/text/Text';

export const ColorSquare = ({ backgroundColor: [name, color] }: { backgroundColor: [name: string, color: string] }) => (
  <View>
    <View style={[styles.swatch, { backgroundColor: color }]} />
    <Text style={styles.name}>{name}</Text>
  </View>
);

const styles = StyleSheet.create({
  swatch: { borderColor: 'lightgray', borderWidth: 1, height: 100, width: 100 },
  name: { fontSize: 8, textAlign: 'center' },
});
