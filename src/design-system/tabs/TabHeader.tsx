import { Children, cloneElement, use, useState, type ReactElement } from 'react';
import { View, type LayoutChangeEvent, type LayoutRectangle, type StyleProp, type ViewStyle } from 'react-native';

import { testWineDetailsTabHeaderButton } from '@/constants/testIds';
import { browserProps } from '@/platform/browser/browserProps';

import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { TabIndicator } from './TabIndicator';
import { TabsContext } from './TabsContext';

type TabTitle = ReactElement<{ index?: number; style?: StyleProp<ViewStyle> }>;

type TabHeaderProps = {
  children: TabTitle | TabTitle[];
  onTabPress?: (index: number) => void;
  tabItemStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  showIndicator?: boolean;
};

export function TabHeader({ children, onTabPress, tabItemStyle, headerStyle, showIndicator = true }: TabHeaderProps) {
  const styles = getStyles(useCustomTheme());
  const tabs = use(TabsContext);
  const [layouts, setLayouts] = useState<Record<number, LayoutRectangle>>({});
  const titles = Children.toArray(children) as TabTitle[];
  const measured = titles.flatMap((_, index) => layouts[index] ?? []);

  const measure = (index: number) => (event: LayoutChangeEvent) => {
    // Read before the updater runs: React Native recycles the event.
    const { layout } = event.nativeEvent;
    setLayouts((current) => ({ ...current, [index]: layout }));
  };

  return (
    <View style={styles.header}>
      <View
        accessibilityRole="list"
        {...browserProps({ role: 'tablist' })}
        style={[styles.row, tabs.tabContentStyle, headerStyle]}
      >
        {titles.map((title, index) => (
          <DebouncedPressable
            accessibilityRole="tab"
            accessibilityState={{ selected: tabs.currentIndex === index }}
            key={title.key}
            onLayout={measure(index)}
            onPress={() => {
              tabs.onTabPress(index);
              onTabPress?.(index);
            }}
            style={[styles.tab, tabItemStyle, title.props.style]}
            testID={testWineDetailsTabHeaderButton(index)}
          >
            {cloneElement(title, { index })}
          </DebouncedPressable>
        ))}
        {showIndicator && titles.length > 0 && measured.length === titles.length && <TabIndicator tabs={measured} />}
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderBottomColor: colors.gray[200],
    borderBottomWidth: spacing.hairline,
    justifyContent: 'flex-start',
    width: '100%',
  },
  row: { flexDirection: 'row', flexGrow: 1, maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH, width: '100%' },
  tab: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingVertical: 12 },
}));
