import { useIntl } from 'react-intl';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { NoResults } from '@/design-system/lists/filterable/NoResults';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';
import { defineMessages } from '@/utils/defineMessages';
import type { useAutocompleteSearch } from '@/widgets/search/autocomplete/useAutocompleteSearch';
import { WineAutocompleteSuggestionsList } from '@/widgets/search/autocomplete/WineAutocompleteSuggestionsList';
import { FailedWineSearch } from '@/widgets/search/FailedWineSearch';
import { ReportSearchProblem } from '@/widgets/search/ReportSearchProblem';
import { CardList } from '@/widgets/search/results/CardList';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { SearchWineCard } from '../wines/SearchWineCard';

const messages = defineMessages({
  title: { id: '+wtg2csy', defaultMessage: 'Identify Wine' },
  advice: {
    id: 'KdwMBsoE',
    defaultMessage: 'Find a wine in the database to update the unidentified item in your receipt.',
  },
});

function IdentifyWineSearchLanding() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  return (
    <ScrollView
      contentContainerStyle={getStyles(theme).landing}
      keyboardDismissMode={softKeyboard.dismissMode}
      keyboardShouldPersistTaps="handled"
    >
      <HeroMessage
        icon={<QuorvelIcon color={theme.colors.gray[900]} name="MagnifyingGlass" size={32} />}
        message={formatMessage(messages.advice)}
        title={formatMessage(messages.title)}
      />
      <ReportSearchProblem />
    </ScrollView>
  );
}

type WineSheetContentProps = {
  search: ReturnType<typeof useAutocompleteSearch>;
  onVintagePress: (iWine: number) => void;
  onAddVintage: (iWine: number) => void;
};

export function WineSheetContent({ search, ...ribbon }: WineSheetContentProps) {
  const { query, results, suggestions } = search;
  const { bottom } = useSafeAreaInsets();
  if (!query) return <IdentifyWineSearchLanding />;
  if (search.loading) return <SearchLoading />;
  if (search.loadingAutocomplete && !suggestions.length) return null;
  if (results.length) {
    return (
      <CardList
        contentContainerStyle={{ paddingBottom: bottom }}
        footer={<ReportSearchProblem query={query} />}
        getKey={({ iMasterFamily }) => iMasterFamily}
        renderRow={(wine) => <SearchWineCard {...ribbon} wine={wine} />}
        rows={results}
      />
    );
  }
  if (suggestions.length) {
    return <WineAutocompleteSuggestionsList onSelectSuggestion={search.onSelectSuggestion} suggestions={suggestions} />;
  }
  if (search.hasFailed) return <FailedWineSearch onRetry={search.searchAgain} />;
  return search.hasSearched ? <NoResults /> : null;
}

const getStyles = themed(({ spacing }) => ({ landing: { paddingVertical: spacing.extraLarge } }));
