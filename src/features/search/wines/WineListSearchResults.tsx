import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { WineSearchResult } from '@/api/records/search';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchTab } from '@/constants/search';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import {
  selectBarcode,
  selectiCapture,
  selectSearchMethod,
  selectSearchQuery,
  selectSearchVintage,
} from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { ReportSearchProblem } from '@/widgets/search/ReportSearchProblem';
import { CardList } from '@/widgets/search/results/CardList';
import { useAddNewVintage } from '@/widgets/wine/useAddNewVintage';

import { SearchCallouts } from '../callouts/SearchCallouts';
import { SearchWineCard } from './SearchWineCard';
import { useOpenOnlyResult } from './useOpenOnlyResult';

const pressMeta = {
  entity: ENTITY.SEARCH_RESULT,
  category: CATEGORIES.SEARCH,
  action: ACTIONS.PRESS,
  screen_name: ROUTES.SEARCH_SCREEN,
  type: 'wine',
};

export function WineListSearchResults({ results }: { results: readonly WineSearchResult[] }) {
  const { track } = useMixpanel();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const addNewVintage = useAddNewVintage();
  const query = useAppSelector(selectSearchQuery);
  const vintage = useAppSelector(selectSearchVintage);
  const iCapture = useAppSelector(selectiCapture);
  const barcode = useAppSelector(selectBarcode);
  const method = useAppSelector(selectSearchMethod);

  useOpenOnlyResult(results, (iWine) => {
    track(EVENTS.PRESS_SEARCH_RESULT, { ...pressMeta, rank: 1, iWine, variant: VARIANT.AUTOMATIC });
    navigateToWineDetails({ iWine });
  });

  const isMissingVintage =
    results.length === 1 && !!vintage && !results[0]?.Vintages.some(({ Vintage }) => Vintage === vintage);

  const renderWine = (wine: WineSearchResult, index: number) => {
    const trackPress = (iWine: number) =>
      track(EVENTS.PRESS_SEARCH_RESULT, {
        ...pressMeta,
        tab: SearchTab.WINES,
        label: wine.Wine,
        rank: index + 1,
        iWine,
        variant: VARIANT.MANUAL,
      });
    return (
      <SearchWineCard
        onAddVintage={(iWine) => {
          trackPress(iWine);
          addNewVintage(iWine);
        }}
        onVintagePress={(iWine) => {
          trackPress(iWine);
          navigateToWineDetails({ iWine });
        }}
        selectedVintage={vintage}
        wine={wine}
      />
    );
  };

  return (
    <View style={FLEX_STYLE} testID="search-results-view">
      <CardList
        footer={<ReportSearchProblem barcode={barcode} iCapture={iCapture} method={method} query={query} />}
        getKey={({ iMasterFamily }) => iMasterFamily}
        header={
          <SearchCallouts isMissingVintage={isMissingVintage} shouldShowSearchCollectionCallout vintage={vintage} />
        }
        renderRow={renderWine}
        rows={results}
      />
    </View>
  );
}
