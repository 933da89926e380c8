import { useIntl } from 'react-intl';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CATEGORIES } from '@/constants/analytics';
import { DEFAULT_FOOTER_HEIGHT } from '@/constants/layout';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { softKeyboard } from '@/platform/softKeyboard';
import { selectBottleCountByWineIdInQueue } from '@/store/actionQueue/actionQueueSlice';
import { getBottlesAvailableForSizes } from '@/store/collection/model/bottles/describeSizes';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';
import { CardList } from '@/widgets/search/results/CardList';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';

import { ScopeActionSearchWineCard } from './ScopeActionSearchWineCard';

const messages = defineMessages({
  none: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  advice: {
    defaultMessage:
      "We couldn't find a match in this collection. Try expanding your search to find what you're looking for.",
    id: 'UbGTxLdu',
  },
});

export type WineDescriptions = {
  /** State of the bottles, such as "Pending". Defaults to "Available". */
  bottleState?: string;
  /** Returns the text to show instead of the bottles' locations, if any. */
  secondaryDescriptionProvider?: (wine: CollectionWine) => string | null | undefined;
  secondaryDescriptionIcon?: string;
};

type ScopeBottlesSearchResultsListProps = WineDescriptions & {
  data: readonly CollectionWine[];
  /** Identifies the search: when it changes, the list scrolls to the top. */
  contents?: string;
  onWinePress: (wine: CollectionWine) => void;
};

export function ScopeBottlesSearchResultsList({
  data,
  contents,
  onWinePress,
  ...descriptions
}: ScopeBottlesSearchResultsListProps) {
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  if (!data.length) {
    return (
      <ScrollView keyboardDismissMode={softKeyboard.dismissMode}>
        <EmptyScreen
          icon="CollectionPurchased"
          isSearchResult
          message={formatMessage(messages.advice)}
          title={formatMessage(messages.none)}
        />
      </ScrollView>
    );
  }
  return (
    <CardList
      contentContainerStyle={{ paddingBottom: DEFAULT_FOOTER_HEIGHT + bottom }}
      contents={contents}
      getKey={({ iWine }) => iWine}
      renderRow={(wine) => <FoundWine {...descriptions} onWinePress={onWinePress} wine={wine} />}
      rows={data}
    />
  );
}

type FoundWineProps = WineDescriptions & { wine: CollectionWine; onWinePress: (wine: CollectionWine) => void };

function FoundWine({
  wine,
  bottleState,
  secondaryDescriptionProvider,
  secondaryDescriptionIcon,
  onWinePress,
}: FoundWineProps) {
  const { formatMessage } = useIntl();
  const screen_name = useAppPathName();
  const queued = useAppSelector((state) => selectBottleCountByWineIdInQueue(state)[wine.iWine]);
  const title = `${formatVintage(wine.vintage)} ${wine.name ?? ''}`.trim();
  return (
    <ScopeActionSearchWineCard
      analyticsMeta={{ category: CATEGORIES.CONSUME, screen_name }}
      countDisplay={queued}
      description={getBottlesAvailableForSizes(wine.bottles, formatMessage, bottleState)}
      labelImage={wine.labelImage}
      onPressAction={() => onWinePress(wine)}
      secondaryDescription={secondaryDescriptionProvider?.(wine) ?? getLocationBinString(wine.locations)}
      secondaryDescriptionIcon={secondaryDescriptionIcon}
      title={title}
    />
  );
}
