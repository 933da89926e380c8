import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { browserProps } from '@/platform/browser/browserProps';
import { resetScopedFilters, saveQuery } from '@/store/collection/cellarSlice';
import { clearResults, setShowSearchLanding } from '@/store/search/searchSlice';
import { useAppDispatch } from '@/store/store';

const ICON_SIZE = 24;

const DOUBLE_TAP_MS = 500;

let latest = { key: '', time: -Infinity };

/** Whether this is the second press of a double tap: it would restart the tab that the first one has opened. */
function isRepeated(key: string) {
  const time = Date.now();
  const isSecond = key === latest.key && time - latest.time < DOUBLE_TAP_MS;
  latest = { key, time };
  return isSecond;
}

/** A new object for each press: the tab's inner navigator ignores params that it has already handled. */
const getSearchScreen = () => ({ screen: ROUTES.SEARCH_SCREEN, pop: true, params: { screen: 'index', pop: true } });

/** Params that name no screen: the tab opens as it was left. */
const popParams = { pop: true };

type TabRoute = BottomTabBarProps['state']['routes'][number];

export function TabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);

  const dispatch = useAppDispatch();

  /** Resets the search and filters of a tab that is pressed while it is focused. */
  const restartTab = (name: string) => {
    if (name === ROUTES.CELLAR_STACK) {
      dispatch(saveQuery(''));
      dispatch(resetScopedFilters());
    } else if (name === ROUTES.SEARCH_STACK) {
      dispatch(clearResults());
      dispatch(setShowSearchLanding(true));
    }
  };

  const openTab = ({ key, name }: TabRoute, isFocused: boolean) => {
    if (isRepeated(key)) return;
    // Pops the focused tab's stack to its first screen, but not the one inside Profile, and scrolls lists to the top.
    navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (isFocused) restartTab(name);
    navigation.navigate(name, name === ROUTES.SEARCH_STACK ? getSearchScreen() : popParams);
  };

  return (
    <View role="navigation" style={[styles.bar, { paddingBottom: insets.bottom || theme.spacing.smallest }]}>
      {state.routes.map((route, index) => {
        const { options } = descriptors[route.key]!;
        const isFocused = index === state.index;
        const color = isFocused ? theme.colors.primary : theme.colors.gray[500];
        const label = typeof options.tabBarLabel === 'string' ? options.tabBarLabel : (options.title ?? route.name);
        return (
          <DebouncedPressable
            key={route.key}
            accessibilityHint={`navigates to ${label}`}
            accessibilityLabel={options.tabBarAccessibilityLabel}
            aria-selected={isFocused}
            {...browserProps({ 'aria-current': isFocused ? 'page' : undefined, 'aria-selected': undefined })}
            testID={options.tabBarButtonTestID}
            onPress={() => openTab(route, isFocused)}
            style={styles.tab}
          >
            {options.tabBarIcon?.({ focused: isFocused, color, size: ICON_SIZE }) ?? <View style={styles.noIcon} />}
            <Text variant="bodyXS" weight="medium" color={color} allowFontScaling={false} style={styles.label}>
              {label}
            </Text>
          </DebouncedPressable>
        );
      })}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    borderTopWidth: spacing.hairline,
    borderTopColor: colors.outlineVariant,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: spacing.small,
    paddingBottom: spacing.smaller,
  },
  noIcon: { height: ICON_SIZE },
  label: { marginTop: spacing.smallest },
}));
