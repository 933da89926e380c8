import { useEffect, useEffectEvent } from 'react';
import { ScrollView } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { softKeyboard } from '@/platform/softKeyboard';
import { selectSearchQuery, selectSearchResults } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { FailedWineSearch } from '@/widgets/search/FailedWineSearch';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { SearchCallouts } from '../callouts/SearchCallouts';
import { NoResults } from '../NoResults';
import { useWineSearch } from './useWineSearch';
import { WineListSearchResults } from './WineListSearchResults';

export function SearchWines() {
  const results = useAppSelector(selectSearchResults);
  const { state, searchAgain } = useWineSearch();

  if (state === 'loading') return <SearchLoading />;
  if (state === 'found') return <WineListSearchResults results={results} />;
  if (state === 'empty') return <NoWines />;
  return (
    <ScrollView keyboardDismissMode={softKeyboard.dismissMode} keyboardShouldPersistTaps="handled">
      <SearchCallouts />
      <FailedWineSearch onRetry={searchAgain} />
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
