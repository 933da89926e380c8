import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { WineSearchResult } from '@/api/records/search';
import { DEFAULT_FOOTER_HEIGHT } from '@/constants/layout';
import {
  testActionSearchWineCard,
  testActionSearchWineCardButton,
  testAddBottlesSearchResults,
} from '@/constants/testIds';
import { IconButton } from '@/design-system/pressables/IconButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { selectTotalItemsInQueue } from '@/store/actionQueue/actionQueueSlice';
import { useAppSelector } from '@/store/store';
import { ReportSearchProblem, type ReportedSearch } from '@/widgets/search/ReportSearchProblem';
import { CardList } from '@/widgets/search/results/CardList';
import { useOpenOnlyMatch } from '@/widgets/search/results/useOpenOnlyMatch';
import { WineCard } from '@/widgets/search/results/WineCard';

const SELECT = 'Select wine';

type AddBottlesSearchResultsListProps = {
  results: readonly WineSearchResult[];
  /** From the scan or the text. */
  identifiedVintage?: string;
  search: ReportedSearch;
  /** Called automatically for an unambiguous match. */
  onMatch: (iWine: number) => void;
  /** Receives the first of the wine's vintages. */
  onWinePress: (iWine: number) => void;
};

export function AddBottlesSearchResultsList({
  results,
  identifiedVintage,
  search,
  onMatch,
  onWinePress,
}: AddBottlesSearchResultsListProps) {
  const { spacing } = useCustomTheme();
  const { bottom } = useSafeAreaInsets();
  const hasQueueButton = useAppSelector(selectTotalItemsInQueue) > 0;
  useOpenOnlyMatch({
    results,
    vintage: Number(identifiedVintage) || undefined,
    isVisible: useIsScreenFocused(),
    open: onMatch,
  });
  return (
    <CardList
      contentContainerStyle={{
        paddingBottom: (bottom || spacing.large) + (hasQueueButton ? DEFAULT_FOOTER_HEIGHT : 0),
      }}
      footer={<ReportSearchProblem {...search} />}
      getKey={({ iMasterFamily }) => iMasterFamily}
      renderRow={(wine) => <ActionSearchWineCard onPress={onWinePress} wine={wine} />}
      rows={results}
      testID={testAddBottlesSearchResults}
    />
  );
}

type ActionSearchWineCardProps = { wine: WineSearchResult; onPress: (iWine: number) => void };

function ActionSearchWineCard({ wine, onPress }: ActionSearchWineCardProps) {
  const { Wine, ImageUrl, Vintages, Color, Varietal, Country, Region, SubRegion, Appellation } = wine;
  const iWine = Vintages[0]?.iWine;
  const press = iWine ? () => onPress(iWine) : undefined;
  return (
    <WineCard
      action={
        press && (
          <IconButton
            accessibilityHint={Wine}
            accessibilityLabel={SELECT}
            contained
            name="Plus"
            onPress={press}
            size={26}
            testID={testActionSearchWineCardButton}
          />
        )
      }
      Appellation={Appellation}
      Color={Color}
      Country={Country}
      imageStyle={{ height: 106, width: 84 }}
      labelImage={ImageUrl}
      onPress={press}
      Region={Region}
      SubRegion={SubRegion}
      testID={testActionSearchWineCard(Wine)}
      title={Wine}
      Varietal={Varietal}
    />
  );
}
