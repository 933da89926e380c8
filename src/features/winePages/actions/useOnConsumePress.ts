import { useState } from 'react';
import { useIntl } from 'react-intl';

import { createSessionGuard } from '@/api/client/apiClient';
import type { Wine } from '@/api/records/wine';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import { selectCellarBottlesByWineId } from '@/store/collection/cellarSelectors';
import { fetchConsumedThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch, type RootState } from '@/store/store';
import { selectWineById } from '@/store/wines/winesSlice';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';
import { useBottleDeletion } from '@/widgets/bottles/useBottleDeletion';
import { useOfferUndo } from '@/widgets/bottles/useOfferUndo';

import { countBottles } from '../ownBottles/countBottles';
import { useQuickConsume } from './useQuickConsume';

const messages = defineMessages({
  consumed: { defaultMessage: 'Marked as consumed', id: '5mNMmGH3' },
});

/**
 * Whether the member has a bottle to drink. The bottles loaded by the wine's page are the most current. Others may only
 * be in the collection or the wine's record.
 */
function ownsBottles(state: RootState, iWine: number, wine?: Wine) {
  const bottles = selectBottlesByWineId(state, iWine);
  if (bottles.some(({ BottleState: place }) => place !== BottleState.CONSUMED)) return true;
  const loadedIds = new Set(bottles.map(({ iBottle }) => iBottle));
  const others = selectCellarBottlesByWineId(state, iWine).filter(({ iBottle }) => !loadedIds.has(iBottle));
  if (others.some(({ bottleState }) => bottleState !== BottleState.CONSUMED)) return true;
  if (!wine || (bottles.length && bottles.length >= countBottles(wine))) return false;
  const { MyHoldings } = wine;
  return Boolean(MyHoldings?.Pending?.length || MyHoldings?.InCellar?.length);
}

/** Handles a wine's consume button: opens the form, or records a taste if the member has no bottle of it. */
export function useOnConsumePress(iWine: number) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { sendOutcome } = useSnackbar();
  const offerUndo = useOfferUndo({ timeout: 2000 });
  const { quickConsumeWine } = useQuickConsume();
  const deleteBottles = useBottleDeletion();
  const [loading, setLoading] = useState(false);

  const openFormIfOwned = (wine?: Wine) => {
    const hasBottles = ownsBottles(store.getState(), iWine, wine);
    if (hasBottles) openRoute(ROUTES.CONSUME_BOTTLES, { wineId: String(iWine) });
    return hasBottles;
  };

  const consume = async () => {
    const checkSession = createSessionGuard();
    // Only the wine's record shows whether the member has a bottle that isn't in the collection yet.
    const wine = selectWineById(store.getState(), iWine) ?? (await dispatch(fetchWineByIdThunk(iWine)).unwrap());
    checkSession();
    if (openFormIfOwned(wine)) return;

    const bottle = await quickConsumeWine({ wineId: iWine });
    if (!bottle?.iBottle) throw new Error('No bottle recorded');
    // The taste is already recorded: if this fails, the next fetch updates the lists.
    await dispatch(fetchConsumedThunk());
    checkSession();
    const params = { wineId: String(iWine), iBottles: String(bottle.iBottle), showUpdatedBottleDetails: 'false' };
    runWhenFocused(() => openRoute(ROUTES.WHAT_DID_YOU_THINK_SHEET, params));
    offerUndo({ position: 'top', type: 'success', message: formatMessage(messages.consumed) }, () =>
      deleteBottles({ bottleIds: [bottle.iBottle], wineId: iWine, bottleState: BottleState.CONSUMED }),
    );
  };

  const onConsumePress = async () => {
    const wine = selectWineById(store.getState(), iWine);
    // Skips the spinner, which would render the page twice before the form opens. Offline, the collection is enough.
    if (openFormIfOwned(wine)) return;
    setLoading(true);
    try {
      await consume();
    } catch (error) {
      console.warn('Wine not consumed', describeError(error));
      sendOutcome({ type: 'error', message: 'Error consuming wine' });
    } finally {
      setLoading(false);
    }
  };

  return { onConsumePress, loading };
}
