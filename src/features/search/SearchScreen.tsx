import { View } from 'react-native';

import { testSearchScreen } from '@/constants/testIds';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectShowSearchAutocomplete, selectShowSearchLanding } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { OnceInSearch } from '@/widgets/search/OnceInSearch';

import { SearchHeader } from './header/SearchHeader';
import { SearchLanding } from './landing/SearchLanding';
import { SearchTabs } from './SearchTabs';
import { SearchAutocomplete } from './suggestions/SearchAutocomplete';

/** The search in all wines, reviews and members. */
export function SearchScreen() {
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  return (
    <OnceInSearch value={useOnceInFront()}>
      <KeyboardDismiss style={styles.screen}>
        <SearchHeader />
        <View style={[styles.content, { paddingBottom: height }]} testID={testSearchScreen}>
          <SearchScreenContent />
        </View>
      </KeyboardDismiss>
    </OnceInSearch>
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
