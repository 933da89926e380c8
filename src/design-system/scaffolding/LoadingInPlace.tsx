import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { ReservedSpace } from './ReservedSpace';

/** Shows a spinner instead of the children, but reserves their space: nothing below moves when they appear. */
export const LoadingInPlace = ({ loading, children }: { loading: boolean; children: ReactNode }) =>
  loading ? (
    <View>
      <ReservedSpace>{children}</ReservedSpace>
      <ActivityIndicator style={StyleSheet.absoluteFill} />
    </View>
  ) : (
    <View>{children}</View>
  );
