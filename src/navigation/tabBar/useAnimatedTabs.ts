import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';
import { watchForeground } from '@/platform/appState';

import { followBarScroll, initialBarScroll } from './barScroll';
import { followProgrammaticScroll } from './scrollDirection';
import { useTabBarVisibility } from './TabBarVisibility';

/** Hides the tab bar while the member scrolls the calling screen down. Leaving the screen shows it again. */
export function useAnimatedTabs() {
  const { setVisible, height } = useTabBarVisibility();
  const isMotionReduced = useReduceMotion();
  const scroll = useRef(initialBarScroll);

  const showBar = useCallback(() => {
    scroll.current = { ...scroll.current, showsBar: true };
    setVisible(true);
  }, [setVisible]);

  useFocusEffect(
    useCallback(() => {
      showBar();
      const unsubscribe = watchForeground({ onReturn: showBar });
      return () => {
        unsubscribe();
        showBar();
      };
      // Also shows the bar when its height changes, as after a rotation.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [showBar, height]),
  );

  const handleScroll = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (isMotionReduced) return;
      scroll.current = followBarScroll(scroll.current, event.nativeEvent.contentOffset.y);
      setVisible(scroll.current.showsBar);
    },
    [isMotionReduced, setVisible],
  );

  const handleJump = useCallback((contentOffset: number) => {
    scroll.current = followProgrammaticScroll(scroll.current, contentOffset);
  }, []);

  return { handleScroll, handleJump };
}
