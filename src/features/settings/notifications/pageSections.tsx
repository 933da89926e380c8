import type { ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';

import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';

/** `style` replaces that of the component. */
type PartProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Scrollable body of a page, with space for the tab bar. */
export function Middle({ children, style, testID }: PartProps & { testID?: string }) {
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: height }} style={style ?? styles.page} testID={testID}>
      {children}
      <View style={styles.end} />
    </ScrollView>
  );
}

export function InnerSection({ children, style }: PartProps) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  return (
    <ScreenSection isFirst style={style ?? [styles.section, isTabletLandscape && styles.card]}>
      {children}
    </ScreenSection>
  );
}

type InnerSectionHeaderProps = PartProps & { headerText: string; subHeaderText: string };

export function InnerSectionHeader({ headerText, subHeaderText, children, style }: InnerSectionHeaderProps) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  return (
    <View style={style ?? getStyles(theme).header}>
      <Text accessibilityRole="header" color={gray[900]} variant="headlineSmall">
        {headerText}
      </Text>
      <Text color={gray[500]} variant="bodySmall">
        {subHeaderText}
      </Text>
      {children}
    </View>
  );
}

export function InnerSectionItems({ children, style }: PartProps) {
  const styles = getStyles(useCustomTheme());
  return <View style={style ?? styles.items}>{children}</View>;
}

export function InnerSectionItem({ children, style, onPress }: PartProps & { onPress: () => void }) {
  const styles = getStyles(useCustomTheme());
  return (
    <DebouncedPressable onPress={onPress} style={style ?? styles.item}>
      {children}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  page: { backgroundColor: colors.background, flex: 1 },
  end: { height: 48 },
  section: { alignSelf: 'center', marginBottom: spacing.smaller },
  card: { marginBottom: 0, marginTop: spacing.base },
  header: { gap: spacing.smaller, marginBottom: spacing.base },
  items: { gap: spacing.base },
  item: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf, minHeight: MIN_TOUCH_TARGET },
}));
