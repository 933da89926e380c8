import { HeaderShownContext } from 'expo-router/react-navigation';
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { XButton } from '@/design-system/pressables/XButton';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { Spacing } from '@/design-system/theme/spacing';
import { useGoBack } from '@/navigation/opening/useGoBack';

/** Most files are there by then: a spinner would only flash. */
const PATIENCE_MS = 300;

/** Stands where a browser still waits for the file of a screen. */
export function ScreenToCome() {
  const goBack = useGoBack();
  const hasHeader = use(HeaderShownContext);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return null;
  return (
    <>
      {/* Sheets, cameras and galleries bring their own way out. */}
      {!hasHeader && (
        <View style={styles.wayOut}>
          <XButton onPress={goBack} size={24} />
        </View>
      )}
      <LoadingOnTop />
    </>
  );
}

const styles = StyleSheet.create({
  wayOut: { alignItems: 'flex-end', paddingHorizontal: Spacing.large, paddingVertical: Spacing.base },
});
