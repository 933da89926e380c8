import type { RequestError } from '@/api/client/handleResponse';
import type { AddBottlesPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import type { AppDispatch, RootState } from '@/store/store';

import { addBottleThunk, consumeBottleNotInCellarThunk, fetchMyBottlesByWineThunk } from './bottleThunks';
import type { Bottle } from './model/bottles/bottle';
import { mapAddBottleToBottle, mapConsumedNonCellarBottleToBottle } from './model/bottles/mapBottleRequests';

type Making<Payload> = {
  /** Names what the member wants: the same at each further try. */
  id: string;
  wineId: number;
  payload: Payload;
};

type Unanswered = { knownIds: Set<number>; quantity: number; expected: Bottle };

const unansweredRequests = new Map<string, Unanswered>();

const listKnownIds = ({ bottles, mycellar }: RootState) => new Set([...bottles.bottles.ids, ...mycellar.bottles.ids]);

const toDay = (text = '') => text.slice(0, 'yyyy-MM-dd'.length);

/** New to the device isn't new: the collection may not have been loaded yet. */
const isLike = (expected: Bottle) => (bottle: Bottle) =>
  bottle.iSize === expected.iSize &&
  bottle.BottleState === expected.BottleState &&
  (!expected.PurchaseDate || toDay(bottle.PurchaseDate) === toDay(expected.PurchaseDate));

/**
 * The service may have carried out a request whose answer was lost, and would make the bottles twice. A further try
 * looks first whether they are there. When that can't be told it fails, and sends nothing.
 */
const makeOnce =
  (id: string, quantity: number, expected: Bottle, make: (dispatch: AppDispatch) => Promise<Bottle[]>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const earlier = unansweredRequests.get(id);
    if (earlier) {
      const bottles = await dispatch(fetchMyBottlesByWineThunk(expected.iWine)).unwrap();
      if (!bottles) throw new Error('The answer holds no bottles');
      unansweredRequests.delete(id);
      const made = bottles.filter(({ iBottle }) => !earlier.knownIds.has(iBottle)).filter(isLike(earlier.expected));
      if (made.length >= earlier.quantity) return made.slice(0, earlier.quantity);
    }
    const knownIds = listKnownIds(getState());
    try {
      return await make(dispatch);
    } catch (failure) {
      const { status = 0 } = failure as RequestError;
      const isRefused = status >= 400 && status < 500;
      if (!isRefused) unansweredRequests.set(id, { knownIds, quantity, expected });
      throw failure;
    }
  };

/** Gives the bottles that are there now. They are those of the first try when its answer was lost: count them. */
export const addBottlesOnce = ({ id, wineId, payload }: Making<AddBottlesPayload>) =>
  makeOnce(id, payload.quantity, mapAddBottleToBottle(payload, 0, wineId), (dispatch) =>
    dispatch(addBottleThunk({ wineId, payload })).unwrap(),
  );

/** The same for a bottle that was drunk elsewhere; the list is empty when the answer names none. */
export const consumeNotInCellarOnce = ({ id, wineId, payload }: Making<ConsumeNotInCellarPayload>) =>
  makeOnce(id, 1, mapConsumedNonCellarBottleToBottle({ ...payload, iBottle: 0, iWine: wineId }), async (dispatch) => {
    const bottle = await dispatch(consumeBottleNotInCellarThunk({ wineId, payload })).unwrap();
    return bottle ? [bottle] : [];
  });
