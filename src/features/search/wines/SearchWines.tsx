import { useEffect, useEffectEvent } from 'react';
import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { selectSearchQuery, selectSearchResults } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { SearchCallouts } from '@/widgets/search/callouts/SearchCallouts';
import { NoResults } from '@/widgets/search/NoResults';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { FailedSearch } from '../pages/FailedSearch';
import { useWineSearch } from './useWineSearch';
import { WineListSearchResults } from './WineListSearchResults';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Wines', id: 'Ez3ZaZwF' },
  reason: { defaultMessage: 'There was an error fetching the wines.', id: 'cWcV6y7V' },
});

/** The wines that are found for the text, code or photo of the search. */
export function SearchWines() {
  const { formatMessage } = useIntl();
  const results = useAppSelector(selectSearchResults);
  const { state, searchAgain } = useWineSearch();

  if (state === 'loading') return <SearchLoading />;
  if (state === 'found') return <WineListSearchResults results={results} />;
  if (state === 'empty') return <NoWines />;
  return (
    <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
      <SearchCallouts />
      <FailedSearch
        icon="Wine"
        message={formatMessage(messages.reason)}
        onRetry={searchAgain}
        title={formatMessage(messages.failed)}
      />
    </ScrollView>
  );
}

function NoWines() {
  const { track } = useMixpanel();
  const query = useAppSelector(selectSearchQuery);

  const trackView = useEffectEvent(() =>
    track(EVENTS.VIEW_SCREEN, {
      category: CATEGORIES.NAVIGATION,
      action: ACTIONS.VIEW,
      screen_name: ROUTES.SEARCH_STACK,
      query,
      results: 0,
    }),
  );
  useEffect(() => trackView(), []);

  return <NoResults query={query} />;
}
