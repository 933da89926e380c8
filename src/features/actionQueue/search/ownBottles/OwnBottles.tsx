import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { defineMessages } from '@/utils/defineMessages';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { ActionSearchLanding, type ActionSearchLandingProps } from '../frame/ActionSearchLanding';
import { ScopeBottlesSearchResultsList, type WineDescriptions } from './ScopeBottlesSearchResultsList';
import type { OwnBottlesSearchState } from './useOwnBottlesSearch';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to Retrieve Bottles', id: 'nHA/Os+L' } });

type OwnBottlesProps = WineDescriptions & {
  search: OwnBottlesSearchState;
  /** Shown if the member has no bottles that the action can apply to. */
  landing: ActionSearchLandingProps;
  /** Replaces the list's own message if no wine matches. */
  noMatch?: ActionSearchLandingProps;
  onWinePress?: (wine: CollectionWine) => void;
};

export function OwnBottles({ search, landing, noMatch, onWinePress, ...descriptions }: OwnBottlesProps) {
  const { state, wines, searched, camera, openWine } = search;
  if (state === 'loading') return <SearchLoading />;
  if (state === 'failed') return <BottlesNotLoaded />;
  if (state === 'empty') return <ActionSearchLanding {...landing} />;
  if (state === 'noMatch' && noMatch) return <ActionSearchLanding {...noMatch} />;
  return (
    <ScopeBottlesSearchResultsList
      {...descriptions}
      contents={`${camera.id} ${searched}`}
      data={wines}
      onWinePress={(wine) => {
        onWinePress?.(wine);
        openWine(wine);
      }}
    />
  );
}

function BottlesNotLoaded() {
  const { formatMessage } = useIntl();
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <FailedLoad onRetry={() => void refetchMyCellar()} title={formatMessage(messages.failed)} />
    </ScrollView>
  );
}
