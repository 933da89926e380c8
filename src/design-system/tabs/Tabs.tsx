import { useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import type Animated from 'react-native-reanimated';
import { useSharedValue } from 'react-native-reanimated';

import { useReduceMotion } from '@/platform/reduceMotion';

import { TabsContext } from './TabsContext';

type TabsProps = ViewProps & {
  tabContentStyle?: StyleProp<ViewStyle>;
  flexed?: boolean;
  /** The initial tab. */
  expandedId?: number;
};

/** Connects a `TabHeader` and a `TabBody`, wherever the screen puts them. */
export function Tabs({ children, style, tabContentStyle = {}, flexed = false, expandedId = 0, ...rest }: TabsProps) {
  const [currentIndex, setCurrentIndex] = useState(expandedId);
  const [tabsWidth, setTabsWidth] = useState(0);
  const scrollX = useSharedValue(0);
  const flatlistRef = useRef<Animated.ScrollView>(null);
  const animated = !useReduceMotion();

  const onTabPress = (index: number) => {
    setCurrentIndex(index);
    flatlistRef.current?.scrollTo({ animated, x: index * tabsWidth });
  };

  return (
    <TabsContext
      value={{
        currentIndex,
        defaultIndex: expandedId,
        onTabPress,
        scrollX,
        tabsWidth,
        setTabsWidth,
        flatlistRef,
        flexed,
        tabContentStyle,
      }}
    >
      <View {...rest} style={[styles.root, style]}>
        {children}
      </View>
    </TabsContext>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
