import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from 'react-native-paper';

import { useLeaveFor } from './opening/useLeaveFor';

/** An address that no screen has. */
export function NotFoundScreen() {
  useLeaveFor('/');
  return (
    <View style={styles.container}>
      <ActivityIndicator />
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
