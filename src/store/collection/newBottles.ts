import { groupBy } from 'es-toolkit/array/groupBy';

import { fetchMyBottlesByWineId } from '@/api/bottles';
import { createSessionGuard } from '@/api/client/apiClient';
import { enqueueChange } from '@/api/client/enqueueChange';
import type { RequestError } from '@/api/client/handleResponse';
import { isClientError } from '@/api/client/errorResponses';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { RootState } from '@/store/store';
import { cutToDay } from '@/utils/isoDates';

import type { Bottle } from './model/bottles/bottle';
import { mapMyWineBottleToBottle } from './model/bottles/mapBottles';

type Request = { expected: Bottle; quantity: number };

type Attempt = {
  /** Bottles that this attempt didn't create. */
  existingIds: Set<number>;
  /** The latest request. */
  sent?: Request;
  /** Whether that may have created bottles: it is in flight, or its response was lost. */
  isUnclear: boolean;
  /** Bottles found for it, which the retry returns. */
  createdBottles?: Bottle[];
};

/** By id, until the bottles have been returned, or rejected by the service. */
const attempts = new Map<string, Attempt>();

async function findCreated(attempt: Attempt, { expected, quantity }: Request): Promise<Bottle[] | undefined> {
  const bottles = (await fetchMyBottlesByWineId(expected.iWine)).map(mapMyWineBottleToBottle);
  const found = new Set(
    [...attempts.values()].flatMap(({ createdBottles = [] }) => createdBottles.map(({ iBottle }) => iBottle)),
  );
  // Bottles that the device doesn't know may still be old: the collection may not have been loaded yet.
  const candidates = bottles.filter(
    (bottle) =>
      !attempt.existingIds.has(bottle.iBottle) &&
      !found.has(bottle.iBottle) &&
      bottle.iSize === expected.iSize &&
      bottle.BottleState === expected.BottleState &&
      (!expected.PurchaseDate || cutToDay(bottle.PurchaseDate) === cutToDay(expected.PurchaseDate)),
  );
  // All bottles of a request are one purchase.
  const purchases = Object.values(groupBy(candidates, ({ iPurchase = 0 }) => iPurchase));
  attempt.createdBottles = purchases.find(({ length }) => length === quantity);
  attempt.isUnclear = false;
  return attempt.createdBottles;
}

type NewBottles = Request & {
  /** The same for each retry. */
  id: string;
  create: () => Promise<Bottle[]>;
};

/**
 * Makes retries idempotent: each first looks for the bottles of the previous attempt, and sends nothing if that look-up
 * fails. Returns an empty list if the response doesn't name them and they can't be looked up.
 */
export function createOnce({ id, create, ...request }: NewBottles, getState: () => RootState) {
  const { bottles, mycellar } = getState();
  const { iWine } = request.expected;
  const attempt: Attempt = attempts.get(id) ?? {
    existingIds: new Set([...bottles.bottles.ids, ...mycellar.bottles.ids]),
    isUnclear: false,
  };
  attempts.set(id, attempt);
  const find = () => findCreated(attempt, request);

  const resolveEarlier = async () => {
    const hasFailed = attempt.sent && !attempt.isUnclear && !attempt.createdBottles;
    // The bottles of an unclear request for this wine could be mistaken for those of this one.
    for (const one of attempts.values())
      if (one.isUnclear && one.sent?.expected.iWine === iWine) await findCreated(one, one.sent);
    // The service may have created them since the last look-up.
    if (hasFailed) await find();
  };

  const send = () => {
    Object.assign(attempt, { sent: request, isUnclear: true });
    return create();
  };
  const throwCreationError = (error: RequestError) => {
    if (!error.outcome || isClientError(error)) attempts.delete(id);
    throw error;
  };

  return enqueueChange(`new bottles of ${iWine}`, async () => {
    const checkSession = createSessionGuard();
    await resolveEarlier().catch((error: RequestError) => {
      // Otherwise these bottles weren't created: the look-up was for others, or to make sure.
      if (attempt.isUnclear) error.outcome = 'unclear';
      throw error;
    });
    checkSession();
    const created = attempt.createdBottles ?? (await sendAndCheck(send, find).catch(throwCreationError));
    // The response may name no bottles. If the look-up fails too, the request still counts as successful.
    const listed = created.length ? created : await find().catch(() => created);
    if (!listed) throw new Error('The service has created no bottles');
    attempts.delete(id);
    for (const { iBottle } of listed) attempts.forEach(({ existingIds }) => existingIds.add(iBottle));
    return listed;
  });
}
