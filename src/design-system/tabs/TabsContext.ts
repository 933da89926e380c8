import { createContext, type RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type Animated from 'react-native-reanimated';
import { makeMutable, type SharedValue } from 'react-native-reanimated';

export type TabsState = {
  currentIndex: number;
  /** The page that the body starts on. */
  defaultIndex: number;
  /** Selects a tab and scrolls the body to its page. */
  onTabPress: (index: number) => void;
  /** Horizontal scroll offset of the body, which the line under the titles follows. */
  scrollX: SharedValue<number>;
  /** The width of one page. */
  tabsWidth: number;
  setTabsWidth: (width: number) => void;
  flatlistRef: RefObject<Animated.ScrollView | null>;
  /** The body fills the height it is given instead of being as high as its current page. */
  flexed: boolean;
  tabContentStyle: StyleProp<ViewStyle>;
};

/** Outside of `Tabs` the first tab counts as selected. */
export const TabsContext = createContext<TabsState>({
  currentIndex: 0,
  defaultIndex: 0,
  onTabPress: () => {},
  scrollX: makeMutable(0),
  tabsWidth: 0,
  setTabsWidth: () => {},
  flatlistRef: { current: null },
  flexed: false,
  tabContentStyle: {},
});
