import { ScrollView } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';

export function SearchLoading() {
  const styles = getStyles(useCustomTheme());
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardDismissMode={softKeyboard.dismissMode}
      style={styles.area}
    >
      <ActivityIndicator size="large" />
    </ScrollView>
  );
}

const getStyles = themed(({ spacing }) => ({
  area: { width: '100%' },
  content: { paddingTop: spacing.extraLarge },
}));
