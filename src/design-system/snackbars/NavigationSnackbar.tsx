import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { browserProps } from '@/platform/browser/browserProps';
import { UnscrolledFrame } from '@/platform/browser/unscrolledFrame';

import { useKeyboardListeners } from '../keyboard/useKeyboardListeners';
import { SnackbarMessages } from './SnackbarMessages';
import { useSnackbarQueue } from './useSnackbarQueue';

/** A landmark, so that screen readers can jump to the messages. */
const LANDMARK = browserProps({ role: 'region', 'aria-label': 'messages' });

/** Host of the snackbars, above every screen and sheet. Mounted once. */
export function NavigationSnackbar() {
  const [queue, setSnackbarQueue] = useSnackbarQueue();
  const insets = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboardListeners();
  // An empty frame over the whole app would keep tests from checking the contrast of the texts behind it.
  if (!queue.length) return null;
  return (
    // Snackbars slide in from off-screen. Without this frame, browsers could scroll the whole app to them.
    <UnscrolledFrame {...LANDMARK} pointerEvents="box-none" style={styles.frame}>
      {/* The keyboard covers the bottom of the window. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: Math.max(insets.bottom, keyboardHeight) }}>
        {(['top', 'bottom'] as const).map((position) => (
          <SnackbarMessages
            key={position}
            messages={queue.filter((message) => message.position === position)}
            setSnackbarQueue={setSnackbarQueue}
          />
        ))}
      </SafeAreaInsetsContext>
    </UnscrolledFrame>
  );
}

const styles = StyleSheet.create({ frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 1000 } });
