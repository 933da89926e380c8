import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { browserProps } from '@/platform/browser/browserProps';
import { UnscrolledFrame } from '@/platform/browser/unscrolledFrame';

import { useKeyboardListeners } from '../keyboard/useKeyboardListeners';
import { Spacing } from '../theme/spacing';
import { SnackbarMessages } from './SnackbarMessages';
import { useSnackbarQueue } from './useSnackbarQueue';

/** A landmark, so that screen readers can jump to the messages. */
const LANDMARK = browserProps({ role: 'region', 'aria-label': 'messages' });

const ABOVE_LOWER_EDGE = 60;
const BELOW_UPPER_EDGE = Spacing.extraLarge - 2 * Spacing.base;

/** Host of the snackbars, above every screen and sheet. Mounted once. */
export function NavigationSnackbar() {
  const [queue, setSnackbarQueue] = useSnackbarQueue();
  const { top, bottom } = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboardListeners();
  // An empty frame over the whole app would keep tests from checking the contrast of the texts behind it.
  if (!queue.length) return null;
  // The keyboard covers the bottom of the window.
  const insets = { top: BELOW_UPPER_EDGE + top, bottom: ABOVE_LOWER_EDGE + Math.max(bottom, keyboardHeight) };
  return (
    // Snackbars slide in from off-screen. Without this frame, browsers could scroll the whole app to them.
    <UnscrolledFrame {...LANDMARK} pointerEvents="box-none" style={styles.frame}>
      <View style={[styles.stacks, insets]}>
        {(['top', 'bottom'] as const).map((position) => (
          <SnackbarMessages
            key={position}
            messages={queue.filter((message) => message.position === position)}
            setSnackbarQueue={setSnackbarQueue}
          />
        ))}
      </View>
    </UnscrolledFrame>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 1000 },
  stacks: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
