import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { Modal, Portal } from 'react-native-paper';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { useBackKey } from '@/platform/backKey/useBackKey';
import { Overlay } from '@/platform/elements/overlay';

import { useIsBackdropReady } from '../sheets/useIsBackdropReady';
import { useCustomTheme } from '../theme/useCustomTheme';
import { useCoverApp } from './DialogHost';

type DialogLayerProps = {
  /** Runs when the member taps outside or goes back. Without it only the dialog's own buttons close it. */
  onLeave?: () => void;
  /** Ignores taps outside. */
  ignoresTaps?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Scrolls if the window is too low for it. */
  children: ReactNode;
  /** Stays visible below the content. */
  footer?: ReactNode;
};

const ignoreBack = () => {};
const entrance = FadeIn.duration(200);

/** Dims the whole app and shows a dialog above it. */
export function DialogLayer({ onLeave, ignoresTaps = !onLeave, style, children, footer }: DialogLayerProps) {
  const { spacing } = useCustomTheme();
  const { height } = useWindowDimensions();
  const { bottom, top } = useSafeAreaInsets();
  const isBackdropReady = useIsBackdropReady();
  // Otherwise the browser's back button would leave the screen below.
  useBackKey(onLeave ?? ignoreBack);
  useCoverApp();
  return (
    <Portal>
      <Overlay onLeave={onLeave ?? ignoreBack}>
        <Animated.View entering={entrance} style={StyleSheet.absoluteFill}>
          <Modal
            contentContainerStyle={style}
            dismissable={!ignoresTaps}
            onDismiss={isBackdropReady ? onLeave : undefined}
            overlayAccessibilityLabel={ignoresTaps ? '' : ACCESSIBILITY_LABELS.CLOSE}
            visible
          >
            <View style={{ maxHeight: height - top - bottom - 2 * spacing.large }}>
              <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
              {footer}
            </View>
          </Modal>
        </Animated.View>
      </Overlay>
    </Portal>
  );
}
