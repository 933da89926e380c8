import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { RefreshControlProps } from './types';

const PULL_DISTANCE = 90;

const isTyping = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || /^(INPUT|TEXTAREA|SELECT)$/.test(target.tagName));

/** Whether everything between the touched element and the control stands at its top. */
function isAtTop(target: EventTarget | null, root: Node) {
  for (let node = target as HTMLElement | null; node && root.contains(node); node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
}

/** Browsers have no such control: a pull from the top by touch refreshes, and so does the key "r". */
export function PlatformRefreshControl({ color, onRefresh, isLoading = false, style, children }: RefreshControlProps) {
  const ref = useRef<View>(null);
  const refresh = useEffectEvent(() => void onRefresh());

  useEffect(() => {
    const root = ref.current as unknown as HTMLElement;
    let start: number | undefined;
    const onTouchStart = ({ target, touches }: TouchEvent) => {
      // A second finger enlarges the page.
      start = touches.length === 1 && isAtTop(target, root) ? touches[0]?.clientY : undefined;
    };
    const onTouchEnd = ({ changedTouches }: TouchEvent) => {
      if (start !== undefined && (changedTouches[0]?.clientY ?? 0) - start > PULL_DISTANCE) refresh();
      start = undefined;
    };
    const onKeyDown = (event: KeyboardEvent) => {
      // Covered screens stay in the page.
      const isShown = root.offsetParent !== null && !root.closest('[aria-hidden="true"]');
      const isPlain = !event.ctrlKey && !event.metaKey && !event.altKey && !event.repeat;
      if (event.key === 'r' && isPlain && isShown && !isTyping(event.target)) refresh();
    };
    root.addEventListener('touchstart', onTouchStart, { passive: true });
    root.addEventListener('touchend', onTouchEnd);
    document.addEventListener('keydown', onKeyDown);
    return () => {
      root.removeEventListener('touchstart', onTouchStart);
      root.removeEventListener('touchend', onTouchEnd);
      document.removeEventListener('keydown', onKeyDown);
    };
  }, []);

  return (
    <View ref={ref} style={style}>
      {children}
      {isLoading && (
        <View pointerEvents="none" style={styles.spinner}>
          <ActivityIndicator color={color} size="small" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    alignSelf: 'center',
    backgroundColor: 'white',
    borderRadius: 20,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
    padding: 10,
    position: 'absolute',
    top: 40,
    zIndex: 2,
  },
});
