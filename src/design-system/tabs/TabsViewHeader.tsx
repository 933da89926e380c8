import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { containerStyles } from '../text/containerStyles';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { useScrollToCurrent } from './useScrollToCurrent';

export type TabLabel<Id extends string | number> = {
  id: Id;
  title: string;
  /** A number, or one that is already formatted; 0 isn't shown. */
  count?: string | number;
};

export type TabsViewHeaderProps<Id extends string | number> = {
  tab: Id;
  tabs?: TabLabel<Id>[];
  setTab: (id: Id) => void;
  tabsStyle?: StyleProp<ViewStyle>;
  /** Of each tab */
  tabsHeaderStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export function TabsViewHeader<Id extends string | number>({
  tab,
  tabs,
  setTab,
  tabsStyle,
  tabsHeaderStyle,
  containerStyle,
  testID,
}: TabsViewHeaderProps<Id>) {
  const styles = getStyles(useCustomTheme());
  const { scroller, measure } = useScrollToCurrent(tab);
  return (
    <View
      accessibilityRole="list"
      {...browserProps({ role: 'tablist' })}
      style={[styles.header, containerStyle]}
      testID={testID}
    >
      <ScrollView
        contentContainerStyle={[containerStyles.maxWidthContainer, styles.row, tabsStyle]}
        horizontal
        keyboardShouldPersistTaps="handled"
        ref={scroller}
        showsHorizontalScrollIndicator={false}
      >
        {tabs?.map(({ id, title, count }) => (
          <DebouncedPressable
            accessibilityRole="tab"
            accessibilityState={{ selected: id === tab }}
            key={id}
            onLayout={measure(id)}
            onPress={() => setTab(id)}
            opacityEffect={false}
            pressedStyle={styles.pressed}
            style={[styles.tab, id === tab ? styles.current : styles.other, tabsHeaderStyle]}
          >
            <Text allowFontScaling={false} style={styles.title} weight="semibold">
              {title}
              {count ? (
                <Text allowFontScaling={false} weight="regular">
                  {[' ', count]}
                </Text>
              ) : null}
            </Text>
          </DebouncedPressable>
        ))}
      </ScrollView>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.gray[300],
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
  },
  row: {
    flexDirection: 'row',
    flexGrow: 1,
    justifyContent: 'flex-start',
    // `alignSelf` doesn't centre along the scrolling direction.
    marginHorizontal: 'auto',
    width: 'auto',
  },
  tab: { marginHorizontal: spacing.larger },
  current: { borderBottomColor: colors.black, borderBottomWidth: 4 * spacing.hairline, opacity: 1 },
  other: { opacity: 0.6 },
  pressed: { backgroundColor: colors.gray[200] },
  title: { paddingVertical: 12 },
}));
