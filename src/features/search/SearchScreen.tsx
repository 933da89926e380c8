import { View } from 'react-native';

import { testSearchScreen } from '@/constants/testIds';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectShowSearchAutocomplete, selectShowSearchLanding } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { RunWhenSearchFocused } from '@/widgets/search/RunWhenSearchFocused';

import { SearchHeader } from './header/SearchHeader';
import { SearchLanding } from './landing/SearchLanding';
import { SearchTabs } from './SearchTabs';
import { SearchAutocomplete } from './suggestions/SearchAutocomplete';

export function SearchScreen() {
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  return (
    <RunWhenSearchFocused value={useRunWhenFocused()}>
      <KeyboardDismiss style={styles.screen}>
        <SearchHeader />
        <View style={[styles.content, { paddingBottom: height }]} testID={testSearchScreen}>
          <SearchScreenContent />
        </View>
      </KeyboardDismiss>
    </RunWhenSearchFocused>
  );
}

function SearchScreenContent() {
  const showsLanding = useAppSelector(selectShowSearchLanding);
  const showsSuggestions = useAppSelector(selectShowSearchAutocomplete);
  if (showsLanding) return <SearchLanding />;
  return showsSuggestions ? <SearchAutocomplete /> : <SearchTabs />;
}

const getStyles = themed(({ colors }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  content: { flex: 1 },
}));
