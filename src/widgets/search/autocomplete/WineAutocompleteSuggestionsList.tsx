import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AutocompleteSuggestion } from '@/api/records/search';
import { CATEGORIES } from '@/constants/analytics';
import { RowList } from '@/design-system/lists/RowList';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import { ResultRow } from '../ResultRow';
import { useTrackSuggestions } from './useTrackSuggestions';

type WineAutocompleteSuggestionsListProps = {
  suggestions: AutocompleteSuggestion[];
  onSelectSuggestion: (suggestion: AutocompleteSuggestion) => void;
};

export function WineAutocompleteSuggestionsList({
  suggestions,
  onSelectSuggestion,
}: WineAutocompleteSuggestionsListProps) {
  const theme = useCustomTheme();
  const { spacing } = theme;
  const { bottom } = useSafeAreaInsets();
  const screen_name = useAppPathName();

  useTrackSuggestions(suggestions.length > 0, { category: CATEGORIES.SEARCH, screen_name });

  const select = (suggestion: AutocompleteSuggestion) => {
    Keyboard.dismiss();
    onSelectSuggestion(suggestion);
  };

  return (
    <View style={getStyles(theme).area}>
      <RowList
        contentContainerStyle={{
          paddingBottom: (bottom || spacing.large) + spacing.large,
          paddingHorizontal: spacing.large,
        }}
        data={suggestions}
        keyExtractor={({ label }) => label}
        renderItem={({ item, index }) => (
          <ResultRow isFirstResult={index === 0} onPress={() => select(item)} result={item.label} />
        )}
      />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({ area: { backgroundColor: colors.white, flex: 1 } }));
