import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import type { AddBottlesPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import type { AppDispatch, RootState } from '@/store/store';
import { cutToDay } from '@/utils/isoDates';

import { addBottleThunk, consumeBottleNotInCellarThunk, fetchMyBottlesByWineThunk } from './bottleThunks';
import type { Bottle } from './model/bottles/bottle';
import { mapAddBottleToBottle, mapConsumedNonCellarBottleToBottle } from './model/bottles/mapBottleRequests';

type Making<Payload> = {
  /** Names what the member wants: the same at each further try. */
  id: string;
  wineId: number;
  payload: Payload;
};

type OpenRequest = {
  /** Bottles that it can't have made. The lists of the store as they are: hundreds of requests would copy them each. */
  knownIds: (readonly number[])[];
  quantity: number;
  expected: Bottle;
};

/** From their start until it is known what became of them. */
const openRequests = new Map<string, OpenRequest>();

function closeRequest(id: string, made: Bottle[] = []) {
  openRequests.delete(id);
  const ids = made.map(({ iBottle }) => iBottle);
  for (const { knownIds } of openRequests.values()) knownIds.push(ids);
  return made;
}

/** New to the device isn't new: the collection may not have been loaded yet. */
const isLike = (expected: Bottle) => (bottle: Bottle) =>
  bottle.iSize === expected.iSize &&
  bottle.BottleState === expected.BottleState &&
  (!expected.PurchaseDate || cutToDay(bottle.PurchaseDate) === cutToDay(expected.PurchaseDate));

type Turns = { alone: Promise<unknown>; all: Promise<unknown> };
const turnsByWine = new Map<number, Turns>();

/**
 * Requests for bottles of one wine run side by side. One that has to look for its own first runs alone: nobody could
 * tell them from those that the others are making.
 */
function takeTurn<Outcome>(iWine: number, isAlone: boolean, run: () => Promise<Outcome>): Promise<Outcome> {
  const { alone, all } = turnsByWine.get(iWine) ?? { alone: Promise.resolve(), all: Promise.resolve() };
  const outcome = (isAlone ? all : alone).then(run);
  const ended = Promise.allSettled([all, outcome]).then(() => undefined);
  turnsByWine.set(iWine, { alone: isAlone ? ended : alone, all: ended });
  return outcome;
}

/**
 * The service may have carried out a request whose answer was lost, and would make the bottles twice. A further try
 * looks first whether they are there. When that can't be told it fails, and sends nothing.
 *
 * An answer that names no bottles is a success only if they are there, too.
 */
const makeOnce =
  (id: string, quantity: number, expected: Bottle, make: (dispatch: AppDispatch) => Promise<Bottle[]>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const findMade = async (request: OpenRequest) => {
      const bottles = await dispatch(fetchMyBottlesByWineThunk(expected.iWine)).unwrap();
      if (!bottles) throw new Error('The answer holds no bottles');
      const knownIds = new Set(request.knownIds.flat());
      const made = bottles.filter(({ iBottle }) => !knownIds.has(iBottle)).filter(isLike(request.expected));
      return made.length < request.quantity ? undefined : closeRequest(id, made.slice(0, request.quantity));
    };

    const checkSession = holdSession();
    const earlier = openRequests.get(id);
    const named = await takeTurn(expected.iWine, !!earlier, async () => {
      const found = earlier && (await findMade(earlier));
      if (found) return found;
      checkSession();
      const { bottles, mycellar } = getState();
      openRequests.set(id, { knownIds: [bottles.bottles.ids, mycellar.bottles.ids], quantity, expected });
      try {
        const made = await make(dispatch);
        return made.length ? closeRequest(id, made) : undefined;
      } catch (failure) {
        if (isRefused(failure as RequestError)) closeRequest(id);
        throw failure;
      }
    });
    if (named) return named;

    const unnamed = openRequests.get(id);
    // Where nobody can tell, the service's word that it has succeeded counts.
    const look = async () => unnamed && findMade(unnamed).catch(() => closeRequest(id));
    const found = await takeTurn(expected.iWine, true, look);
    if (!found) throw new Error('The service has made no bottles');
    return found;
  };

/** Gives the bottles that are there now. They are those of the first try when its answer was lost: count them. */
export const addBottlesOnce = ({ id, wineId, payload }: Making<AddBottlesPayload>) =>
  makeOnce(id, payload.quantity, mapAddBottleToBottle(payload, 0, wineId), (dispatch) =>
    dispatch(addBottleThunk({ wineId, payload })).unwrap(),
  );

/** The same for a bottle that was drunk elsewhere; the list is empty when nobody can name it. */
export const consumeNotInCellarOnce = ({ id, wineId, payload }: Making<ConsumeNotInCellarPayload>) =>
  makeOnce(id, 1, mapConsumedNonCellarBottleToBottle({ ...payload, iBottle: 0, iWine: wineId }), async (dispatch) => {
    const bottle = await dispatch(consumeBottleNotInCellarThunk({ wineId, payload })).unwrap();
    return bottle ? [bottle] : [];
  });
