import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Modal, Portal } from 'react-native-paper';
import Animated, { FadeIn } from 'react-native-reanimated';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { CoveringLayer } from '@/platform/coveringLayer';

type DialogLayerProps = {
  /** Runs when the member taps beside the dialog or turns back. Without it only the dialog's own buttons close it. */
  onLeave?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const stay = () => {};
const entrance = FadeIn.duration(200);

/** Dims the whole app and shows a dialog above it. */
export const DialogLayer = ({ onLeave, style, children }: DialogLayerProps) => (
  <Portal>
    <CoveringLayer onLeave={onLeave ?? stay}>
      <Animated.View entering={entrance} style={StyleSheet.absoluteFill}>
        <Modal
          contentContainerStyle={style}
          dismissable={!!onLeave}
          onDismiss={onLeave}
          overlayAccessibilityLabel={onLeave ? ACCESSIBILITY_LABELS.CLOSE : ''}
          visible
        >
          {children}
        </Modal>
      </Animated.View>
    </CoveringLayer>
  </Portal>
);
