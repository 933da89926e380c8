import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { GalleryHeader } from '@/design-system/headers/GalleryHeader';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useGoBack } from '@/navigation/opening/useGoBack';

type GalleryFrameProps = {
  title: string;
  /** Called after the gallery has closed. */
  onPressBackMore?: () => void;
  children: ReactNode;
};

export function GalleryFrame({ title, onPressBackMore, children }: GalleryFrameProps) {
  const styles = getStyles(useCustomTheme());
  const goBack = useGoBack();

  const close = () => {
    Keyboard.dismiss();
    goBack();
    onPressBackMore?.();
  };

  return (
    <View style={styles.screen}>
      <GalleryHeader onPressClose={close} title={title} />
      {children}
    </View>
  );
}

const getStyles = themed(({ colors }) => ({ screen: { backgroundColor: colors.black, flex: 1 } }));
