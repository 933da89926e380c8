import type { ReactElement } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, useWindowDimensions } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';
import { selectMyNotesOfWine, selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { defineMessages } from '@/utils/defineMessages';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';

import { BottlesNotLoaded } from '../ownBottles/BottlesNotLoaded';
import { countBottles } from '../ownBottles/countBottles';
import { useLoadNotes } from '../reviews/useNotes';
import { useOnWineLoaded } from './useOnWineLoaded';

const messages = defineMessages({ bottles: { defaultMessage: 'Your Bottles', id: 'RsOzf3LM' } });

/** Heights in points, on a phone: of a card without lines, and of each line. */
const BOTTLES = { frame: 140, line: 53 };
const ACTIVITY = { frame: 185, line: 45 };
const MAX_ACTIVITIES = 3;

const countSizes = (places: readonly { Size?: string }[]) => new Set(places.map(({ Size }) => Size)).size;

/** Expected lines in the cards of the member's bottles and activity, by the wine's record. `undefined`: no card. */
export function countExpectedLines({ MyHoldings, ScoreSummary }: Pick<Wine, 'MyHoldings' | 'ScoreSummary'>) {
  const { Pending = [], InCellar = [], Consumed = [] } = MyHoldings ?? {};
  const activities = (ScoreSummary?.PNotes ?? 0) + Consumed.length;
  return {
    bottles:
      Pending.length + InCellar.length + Consumed.length ? countSizes(Pending) + countSizes(InCellar) : undefined,
    activities: activities ? Math.min(activities, MAX_ACTIVITIES) : undefined,
  };
}

function CardPlaceholder({ height }: { height: number }) {
  return (
    <Card style={[styles.place, { height: height * useWindowDimensions().fontScale }]}>
      <ActivityIndicator />
    </Card>
  );
}

/**
 * Loads the member's bottles and notes without waiting for the wine. Until they arrive, placeholders reserve the height
 * of their cards, so that the cards below don't move.
 */
export function useCardPlaceholders(wineId: number, wine: Wine | undefined, hasLoaded: boolean) {
  const { formatMessage } = useIntl();
  const bottles = useLoadBottles(wineId);
  const storedCount = useAppSelector((state) => selectBottlesByWineId(state, wineId).length);
  const notesStatus = useAppSelector((state) => selectNotesStatusOfWine(state, wineId, 'myNotes'));
  const noteCount = useAppSelector((state) => selectMyNotesOfWine(state, wineId).length);
  useLoadNotes({ iWine: wineId });

  useOnWineLoaded(hasLoaded, () => {
    if (bottles.hasFailed) bottles.retry();
  });

  const lines = wine && countExpectedLines(wine);
  const withPlaceholder = (
    isWaiting: boolean,
    count: number | undefined,
    { frame, line }: typeof BOTTLES,
    card: ReactElement,
  ) => (isWaiting && count !== undefined ? <CardPlaceholder height={frame + count * line} /> : card);

  // The store may already contain some of the bottles, such as one that was consumed from a list.
  const isBottleMissing = wine !== undefined && storedCount < countBottles(wine);
  const areBottlesAwaited = bottles.isLoading && isBottleMissing;
  const haveBottlesFailed = bottles.hasFailed && isBottleMissing;
  const areNotesAwaited =
    (notesStatus === 'loading' || notesStatus === 'idle') && noteCount < (wine?.ScoreSummary?.PNotes ?? 0);
  return {
    haveBottlesFailed,
    withBottlesPlaceholder: (card: ReactElement) =>
      haveBottlesFailed ? (
        <Card>
          <CardTitle title={formatMessage(messages.bottles)} />
          <BottlesNotLoaded onRetry={bottles.retry} />
        </Card>
      ) : (
        withPlaceholder(areBottlesAwaited, lines?.bottles, BOTTLES, card)
      ),
    withActivityPlaceholder: (card: ReactElement) =>
      withPlaceholder(areBottlesAwaited || areNotesAwaited, lines?.activities, ACTIVITY, card),
  };
}

const styles = StyleSheet.create({ place: { justifyContent: 'center' } });
