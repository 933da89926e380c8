import { StyleSheet } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';
import { UnscrolledFrame } from '@/platform/browser/unscrolledFrame';

import { SnackbarMessages } from './SnackbarMessages';
import { useSnackbarQueue } from './useSnackbarQueue';

/** Whoever moves from part to part of a page finds the messages, too. */
const LANDMARK = browserProps({ role: 'region', 'aria-label': 'messages' });

/** Shows what the app tells the member, above every screen and sheet. Mounted once. */
export function NavigationSnackbar() {
  const [queue, setSnackbarQueue] = useSnackbarQueue();
  // Over everything else, an empty frame would keep tests from seeing whether the texts below can be read.
  if (!queue.length) return null;
  return (
    // Cards reach beyond the window on their way. Without a frame browsers could scroll the whole app to them.
    <UnscrolledFrame {...LANDMARK} pointerEvents="box-none" style={styles.frame}>
      {(['top', 'bottom'] as const).map((position) => (
        <SnackbarMessages
          key={position}
          messages={queue.filter((message) => message.position === position)}
          setSnackbarQueue={setSnackbarQueue}
        />
      ))}
    </UnscrolledFrame>
  );
}

const styles = StyleSheet.create({ frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 1000 } });
