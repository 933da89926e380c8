import { useIntl } from 'react-intl';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Wine } from '@/api/records/wine';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { optional, text, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { getIsTabletDevice } from '@/platform/deviceType';
import { selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';
import { selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { parseJson } from '@/utils/parsing/parseJson';
import { defineMessages } from '@/utils/defineMessages';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { useAnimatedScreenHeader } from '@/widgets/wine/useAnimatedScreenHeader';
import { mergeLoadStates } from '@/widgets/wine/mergeLoadStates';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { useNotes, useLoadNotes } from '../reviews/useNotes';
import { readEntries, type ActivityEntry } from './activity/activityEntries';
import { useActivityCard } from './activity/useActivityCard';
import { useActivityCards } from './activity/useActivityCards';
import { YourActivityCard } from './activity/YourActivityCard';
import { countBottles } from './countBottles';
import { useGetYourBottlesList } from './useGetYourBottlesList';

const messages = defineMessages({
  title: { defaultMessage: 'Your Activity', id: '8pgEAqcg' },
  none: { defaultMessage: 'No Activity', id: 'vugtF7n8' },
  empty: { defaultMessage: 'Your reviews and consumed bottles of this wine will show up here.', id: 'ZS4cOXIM' },
  failed: { defaultMessage: 'Unable to Retrieve All Activity', id: 'L/7TAWRh' },
});

/** All of the member's activity on the wine. Fetches what isn't in the store yet. */
function useFullActivity(iWine: number, wine: Wine | undefined) {
  const { activity } = useActivityCard(iWine);
  const { consumed } = useGetYourBottlesList(iWine);
  const storedCount = useAppSelector((state) => selectBottlesByWineId(state, iWine).length);
  const bottles = useLoadBottles(iWine, !consumed.length || !wine || storedCount < countBottles(wine));
  const notesStatus = useAppSelector((state) => selectNotesStatusOfWine(state, iWine, 'myNotes'));
  const { refreshTastingNotes } = useNotes({ iWine });
  useLoadNotes({ iWine, reusesLoadedNotes: true });

  const haveNotesFailed = notesStatus === 'failed';
  return {
    activity,
    isLoading: bottles.isLoading || notesStatus === 'loading' || notesStatus === 'idle',
    hasFailed: bottles.hasFailed || haveNotesFailed,
    retry: () => {
      if (bottles.hasFailed) bottles.retry();
      if (haveNotesFailed) refreshTastingNotes();
    },
  };
}

const Gap = () => <View style={getStyles(useCustomTheme()).gap} />;

function Activities({ iWine, entries }: { iWine: number; entries?: ActivityEntry[] }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { wine, card } = useWine({ iWine });
  const { activity, ...loading } = useFullActivity(iWine, wine);
  const { isLoading, hasFailed } = loading;
  const loadState = mergeLoadStates(card.loadState, loading);
  const cards = useActivityCards(entries ?? activity, wine?.Type);
  const { handleScroll } = useAnimatedScreenHeader({
    title: formatMessage(messages.title),
    animatedText: getWineTitle(card.wineName, card.vintage),
  });
  if (card.loadState?.isNotFound) return <WinePlaceholder {...card.loadState} />;

  const renderEnd = () => {
    if (!entries && hasFailed) return <FailedLoad onRetry={loadState.retry} title={formatMessage(messages.failed)} />;
    if (cards.length) return null;
    if (!entries && isLoading) return loadState.hidesSpinner ? null : <LoadingSpinner size="card" />;
    return <EmptyScreen message={formatMessage(messages.empty)} title={formatMessage(messages.none)} />;
  };

  return (
    <FlatList
      contentContainerStyle={{ paddingBottom: bottom }}
      data={cards}
      ItemSeparatorComponent={Gap}
      keyExtractor={(_, index) => String(index)}
      ListFooterComponent={renderEnd()}
      ListHeaderComponent={loadState.showsWine ? <WineContextCard {...card} containerStyle={styles.wine} /> : null}
      onScroll={handleScroll}
      renderItem={({ item }) => <YourActivityCard {...item} />}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}

export const YourActivity = withRouteParams({ iWine: integer, activity: optional(text) }, ({ iWine, activity }) => (
  <Activities
    key={iWine}
    entries={activity === undefined ? undefined : readEntries(parseJson(activity))}
    iWine={iWine}
  />
));

const isTablet = getIsTabletDevice();

const getStyles = themed(({ spacing }) => ({
  wine: { marginBottom: cardStyles.defaultCardSpacing.gap, ...(isTablet && { marginTop: spacing.large }) },
  gap: { height: cardStyles.defaultCardSpacing.gap },
}));
