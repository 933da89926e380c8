import { createContext, type RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type Animated from 'react-native-reanimated';
import { makeMutable, type SharedValue } from 'react-native-reanimated';

export type TabsState = {
  currentIndex: number;
  /** The page that the body starts on. */
  defaultIndex: number;
  /** Chooses a tab and moves the body to its page. */
  onTabPress: (index: number) => void;
  /** How far the body is scrolled sideways; the line under the titles follows it. */
  scrollX: SharedValue<number>;
  /** The width of one page. */
  tabsWidth: number;
  setTabsWidth: (width: number) => void;
  flatlistRef: RefObject<Animated.ScrollView | null>;
  /** The body fills the height it is given instead of being as high as its current page. */
  flexed: boolean;
  tabContentStyle: StyleProp<ViewStyle>;
};

/** Outside a set of tabs the first one counts as chosen. */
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
