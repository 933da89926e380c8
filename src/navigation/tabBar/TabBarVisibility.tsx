import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { makeMutable, useSharedValue, type SharedValue } from 'react-native-reanimated';

import { setScrollPadding } from '@/platform/browser/scrollPadding';

type TabBarVisibility = {
  /** Read by the bar's animated style: writing it re-renders nothing. */
  isVisible: SharedValue<boolean>;
  setVisible: (visible: boolean) => void;
  /** Height of the floating bar, by which screens inset their content. */
  height: number;
  setHeight: (height: number) => void;
};

const TabBarVisibilityContext = createContext<TabBarVisibility | undefined>(undefined);

export function TabBarVisibilityProvider({ children }: { children: ReactNode }) {
  const isVisible = useSharedValue(true);
  const [height, setHeight] = useState(0);
  useEffect(() => setScrollPadding(height), [height]);
  // Memoized, since every list in the tabs reads it: changes only with the height.
  const visibility = useMemo(
    () => ({
      isVisible,
      setVisible: (visible: boolean) => {
        if (isVisible.get() !== visible) isVisible.set(visible);
      },
      height,
      setHeight,
    }),
    [isVisible, height],
  );
  return <TabBarVisibilityContext value={visibility}>{children}</TabBarVisibilityContext>;
}

let withoutBar: TabBarVisibility | undefined;

/** Outside the provider: a visible bar of height 0. */
export function useTabBarVisibility(): TabBarVisibility {
  return (
    useContext(TabBarVisibilityContext) ??
    (withoutBar ??= { isVisible: makeMutable(true), setVisible: () => {}, height: 0, setHeight: () => {} })
  );
}
