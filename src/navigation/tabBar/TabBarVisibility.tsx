import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { makeMutable, useSharedValue, type SharedValue } from 'react-native-reanimated';

import { setScrollPadding } from '@/platform/browser/scrollPadding';

type TabBarVisibility = {
  /** Read by the bar's animated style: writing it re-renders nothing. */
  isVisible: SharedValue<boolean>;
  setVisible: (visible: boolean) => void;
  /** Height of the floating bar; screens keep their content clear of it. */
  height: number;
  setHeight: (height: number) => void;
};

const TabBarVisibilityContext = createContext<TabBarVisibility | undefined>(undefined);

export function TabBarVisibilityProvider({ children }: { children: ReactNode }) {
  const isVisible = useSharedValue(true);
  const [height, setHeight] = useState(0);
  useEffect(() => setScrollPadding(height), [height]);
  // Every list in the tabs reads the record: a new one only for a new height.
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

/** Outside the provider: a visible bar without height. */
export function useTabBarVisibility(): TabBarVisibility {
  return (
    useContext(TabBarVisibilityContext) ??
    (withoutBar ??= { isVisible: makeMutable(true), setVisible: () => {}, height: 0, setHeight: () => {} })
  );
}
