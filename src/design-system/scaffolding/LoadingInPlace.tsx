import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { RoomFor } from './RoomFor';

/** A spinner in place of the children, which keep their room: nothing below them moves when they appear. */
export const LoadingInPlace = ({ loading, children }: { loading: boolean; children: ReactNode }) =>
  loading ? (
    <View>
      <RoomFor>{children}</RoomFor>
      <ActivityIndicator style={StyleSheet.absoluteFill} />
    </View>
  ) : (
    <View>{children}</View>
  );
