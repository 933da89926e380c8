import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/design-system/text/Text';

export const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
    {children}
  </ScrollView>
);

type SectionProps = { title: string; isRow?: boolean; children: ReactNode };

export const Section = ({ title, isRow = false, children }: SectionProps) => (
  <View style={styles.section}>
    <Text variant="headlineXS">{title}</Text>
    <View style={isRow ? styles.row : styles.column}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  section: { gap: 8 },
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  column: { gap: 12 },
});
