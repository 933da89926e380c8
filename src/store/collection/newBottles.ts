import { countBy } from 'es-toolkit/array/countBy';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import type { AddBottlesPayload, ConsumeNotInCellarPayload } from '@/api/records/bottlePayloads';
import type { AppDispatch, RootState } from '@/store/store';
import { cutToDay } from '@/utils/isoDates';
import { isSameText } from '@/utils/texts/isSameText';

import { addBottleThunk, consumeBottleNotInCellarThunk, fetchMyBottlesByWineThunk } from './bottleThunks';
import { readLocation } from './model/bottleForms/commonValues';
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
  /** Until somebody has looked for the bottles. */
  isUnclear: boolean;
};

/** From their start until their bottles are there, or the service has refused them. */
const openRequests = new Map<string, OpenRequest>();

/** Whether the last try may have made the bottles. Until a further one has found out, nobody can say what they become. */
export const mayBeMade = (id: string) => !!openRequests.get(id)?.isUnclear;

function closeRequest(id: string, made: Bottle[] = []) {
  openRequests.delete(id);
  const ids = made.map(({ iBottle }) => iBottle);
  for (const { knownIds } of openRequests.values()) knownIds.push(ids);
  return made;
}

const DETAILS = ['Location', 'Bin', 'StoreName', 'BottleNote', 'PurchaseNote', 'ConsumptionNote'] as const;

/** The service may write some of them otherwise than they were sent. */
function countSameDetails(expected: Bottle, bottle: Bottle) {
  const read = (one: Bottle, detail: (typeof DETAILS)[number]) =>
    detail === 'Location' ? readLocation(one.Location) : one[detail];
  return DETAILS.filter((detail) => isSameText(read(expected, detail), read(bottle, detail))).length;
}

/** New to the device isn't new: the collection may not have been loaded yet. */
const isLike = (expected: Bottle) => (bottle: Bottle) =>
  bottle.iSize === expected.iSize &&
  bottle.BottleState === expected.BottleState &&
  (!expected.PurchaseDate || cutToDay(bottle.PurchaseDate) === cutToDay(expected.PurchaseDate));

/** Whether another request is more likely to have made the bottle: one for another place, say, or for another number. */
const isOfAnother = ({ expected, quantity }: OpenRequest, newBottles: Bottle[]) => {
  const others = [...openRequests.values()].filter((other) => other.expected.iWine === expected.iWine);
  const bottlesOfPurchase = countBy(newBottles, ({ iPurchase = 0 }) => iPurchase);
  return (bottle: Bottle) => {
    // All bottles of a request are one purchase.
    const made = bottle.iPurchase ? bottlesOfPurchase[bottle.iPurchase] : quantity;
    return others.some(
      (other) =>
        isLike(other.expected)(bottle) &&
        (countSameDetails(other.expected, bottle) > countSameDetails(expected, bottle) ||
          (made === other.quantity && made !== quantity)),
    );
  };
};

type Turn = { kind: 'make' | 'look'; start: Promise<unknown>; end: Promise<unknown> };
const lastTurns = new Map<number, Turn>();

/**
 * Requests that make bottles of one wine run side by side, and so do those that look for them, but never both at once:
 * nobody could tell the bottles of a lost answer from those that the others are making.
 */
function takeTurn<Outcome>(iWine: number, kind: Turn['kind'], run: () => Promise<Outcome>): Promise<Outcome> {
  const last = lastTurns.get(iWine);
  const start = (last?.kind === kind ? last.start : last?.end) ?? Promise.resolve();
  const outcome = start.then(run);
  lastTurns.set(iWine, { kind, start, end: Promise.allSettled([last?.end, outcome]) });
  return outcome;
}

/**
 * The service may have carried out a request whose answer was lost, and would make the bottles twice. They are looked for
 * right after the failure, and again before a further try: the service may have been late. While that can't be told, the
 * further try fails too, and sends nothing. Bottles that come later still are there twice: nobody can tell them from
 * those that the member has added elsewhere.
 *
 * An answer that names no bottles is a success only if they are there, too.
 */
const makeOnce =
  (id: string, quantity: number, expected: Bottle, make: (dispatch: AppDispatch) => Promise<Bottle[]>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const { iWine } = expected;
    const checkSession = holdSession();

    const findMade = (request: OpenRequest) =>
      takeTurn(iWine, 'look', async () => {
        checkSession();
        const bottles = await dispatch(fetchMyBottlesByWineThunk(iWine)).unwrap();
        if (!bottles) throw new Error('The answer holds no bottles');
        request.isUnclear = false;
        const knownIds = new Set(request.knownIds.flat());
        const newBottles = bottles.filter(({ iBottle }) => !knownIds.has(iBottle));
        const isOthers = isOfAnother(request, newBottles);
        const made = newBottles.filter((bottle) => isLike(request.expected)(bottle) && !isOthers(bottle));
        return made.length < request.quantity ? undefined : closeRequest(id, made.slice(0, request.quantity));
      });

    const earlier = openRequests.get(id);
    // Bottles that weren't there, and that the member has changed since, are others.
    const isSame = earlier?.quantity === quantity && isEqual(earlier.expected, expected);
    const found = earlier && (earlier.isUnclear || isSame) && (await findMade(earlier));
    if (found) return found;

    const request: OpenRequest = { knownIds: [], quantity, expected, isUnclear: true };
    let failure: RequestError | undefined;
    const named = await takeTurn(iWine, 'make', () => {
      checkSession();
      const { bottles, mycellar } = getState();
      request.knownIds.push(bottles.bottles.ids, mycellar.bottles.ids);
      openRequests.set(id, request);
      return make(dispatch).catch((reason: RequestError) => {
        failure = reason;
        return [];
      });
    });
    if (named.length || (failure && isRefused(failure))) closeRequest(id, named);
    if (named.length) return named;

    const late = openRequests.has(id) && (await findMade(request).catch(() => undefined));
    if (late) return late;
    // Where nobody can tell, the service's word that it has succeeded counts.
    if (!failure && request.isUnclear) return closeRequest(id);
    throw failure ?? new Error('The service has made no bottles');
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
