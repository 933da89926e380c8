import { HeaderShownContext } from 'expo-router/react-navigation';
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { XButton } from '@/design-system/pressables/XButton';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { Spacing } from '@/design-system/theme/spacing';
import { useWhileInFront } from '@/navigation/currentRoute/useWhileInFront';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { takeNewerApp } from '@/platform/browser/newerApp';

/** Most files are there by then: a spinner would only flash. */
const PATIENCE_MS = 300;

/** By then the file may be gone: the service keeps only those of its latest build. */
const LOST_MS = 5000;

/** Stands where a browser still waits for the file of a screen. */
export function ScreenToCome() {
  const goBack = useGoBack();
  const hasHeader = use(HeaderShownContext);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  const whileInFront = useWhileInFront();
  useEffect(
    () =>
      whileInFront(() => {
        const timer = setInterval(() => void takeNewerApp(), LOST_MS);
        return () => clearInterval(timer);
      }),
    [whileInFront],
  );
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
