import { groupBy } from 'es-toolkit/array/groupBy';

import { fetchMyBottlesByWineId } from '@/api/bottles';
import { createSessionGuard } from '@/api/client/apiClient';
import { changeInTurn } from '@/api/client/changeInTurn';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { RootState } from '@/store/store';
import { cutToDay } from '@/utils/isoDates';

import type { Bottle } from './model/bottles/bottle';
import { mapMyWineBottleToBottle } from './model/bottles/mapBottles';

type Request = { expected: Bottle; quantity: number };

type Attempt = {
  /** Bottles that this attempt didn't create. */
  knownIds: Set<number>;
  /** The latest request. */
  sent?: Request;
  /** Whether that may have created bottles: it is in flight, or its response was lost. */
  isUnclear: boolean;
  /** Bottles found for it, which the retry returns. */
  made?: Bottle[];
};

/** By id, until the bottles have been returned, or refused by the service. */
const attempts = new Map<string, Attempt>();

/** Whether the latest request may have created the bottles: the member can't edit them until a retry has found out. */
export function mayBeCreated(id: string) {
  const attempt = attempts.get(id);
  return !!attempt && (attempt.isUnclear || !!attempt.made);
}

async function findMade(attempt: Attempt, { expected, quantity }: Request): Promise<Bottle[] | undefined> {
  const bottles = (await fetchMyBottlesByWineId(expected.iWine)).map(mapMyWineBottleToBottle);
  const found = new Set([...attempts.values()].flatMap(({ made = [] }) => made.map(({ iBottle }) => iBottle)));
  // Bottles that the device doesn't know may still be old: the collection may not have been loaded yet.
  const candidates = bottles.filter(
    (bottle) =>
      !attempt.knownIds.has(bottle.iBottle) &&
      !found.has(bottle.iBottle) &&
      bottle.iSize === expected.iSize &&
      bottle.BottleState === expected.BottleState &&
      (!expected.PurchaseDate || cutToDay(bottle.PurchaseDate) === cutToDay(expected.PurchaseDate)),
  );
  // All bottles of a request are one purchase.
  const purchases = Object.values(groupBy(candidates, ({ iPurchase = 0 }) => iPurchase));
  attempt.made = purchases.find(({ length }) => length === quantity);
  attempt.isUnclear = false;
  return attempt.made;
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
    knownIds: new Set([...bottles.bottles.ids, ...mycellar.bottles.ids]),
    isUnclear: false,
  };
  attempts.set(id, attempt);
  const find = () => findMade(attempt, request);

  const settleEarlier = async () => {
    const hasFailed = attempt.sent && !mayBeCreated(id);
    // The bottles of an unclear request for this wine could be mistaken for those of this one.
    for (const one of attempts.values())
      if (one.isUnclear && one.sent?.expected.iWine === iWine) await findMade(one, one.sent);
    // The service may have created them since the last look-up.
    if (hasFailed) await find();
  };

  const send = () => {
    Object.assign(attempt, { sent: request, isUnclear: true });
    return create();
  };
  const forgetUnmade = (failure: RequestError) => {
    if (failure.isUnsent || isRefused(failure)) attempts.delete(id);
    throw failure;
  };

  return changeInTurn(`new bottles of ${iWine}`, async () => {
    const checkSession = createSessionGuard();
    await settleEarlier().catch((failure: RequestError) => {
      throw Object.assign(failure, { isUnclear: true, isUnsent: true });
    });
    checkSession();
    const created = attempt.made ?? (await sendAndCheck(send, find).catch(forgetUnmade));
    // The response may name no bottles. If the look-up fails too, the request still counts as successful.
    const made = created.length ? created : await find().catch(() => created);
    if (!made) throw new Error('The service has created no bottles');
    attempts.delete(id);
    for (const { iBottle } of made) attempts.forEach(({ knownIds }) => knownIds.add(iBottle));
    return made;
  });
}
