import { groupBy } from 'es-toolkit/array/groupBy';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import { fetchMyBottlesByWineId } from '@/api/bottles';
import { holdSession } from '@/api/client/apiClient';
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
  iWine: number;
  /** Bottles that aren't of this attempt. */
  knownIds: Set<number>;
  /** What the latest try has asked for. */
  sent?: Request;
  /** While nobody knows what that try has created. */
  isUnclear: boolean;
};

/** Until the bottles are there, or the service has refused them. */
const attempts = new Map<string, Attempt>();

/** Whether the latest try may have created the bottles. Until a retry has found out, nobody can edit the request. */
export const mayBeMade = (id: string) => !!attempts.get(id)?.isUnclear;

async function findMade(attempt: Attempt, { expected, quantity }: Request): Promise<Bottle[] | undefined> {
  const bottles = (await fetchMyBottlesByWineId(expected.iWine)).map(mapMyWineBottleToBottle);
  attempt.isUnclear = false;
  // New to the device isn't new: the collection may not have been loaded yet.
  const candidates = bottles.filter(
    (bottle) =>
      !attempt.knownIds.has(bottle.iBottle) &&
      bottle.iSize === expected.iSize &&
      bottle.BottleState === expected.BottleState &&
      (!expected.PurchaseDate || cutToDay(bottle.PurchaseDate) === cutToDay(expected.PurchaseDate)),
  );
  // All bottles of a request are one purchase.
  return Object.values(groupBy(candidates, ({ iPurchase = 0 }) => iPurchase)).find(({ length }) => length === quantity);
}

type NewBottles = Request & {
  /** The same for each retry. */
  id: string;
  create: () => Promise<Bottle[]>;
};

/**
 * Creates bottles, and never twice: a retry looks first for those of the try before, and sends nothing while that can't be
 * told. Requests for one wine wait for each other, or nobody could tell whose bottles are new. Gives none when nobody can
 * name them.
 */
export function createOnce({ id, create, ...request }: NewBottles, getState: () => RootState) {
  const { bottles, mycellar } = getState();
  const { iWine } = request.expected;
  const waiting = [...attempts.keys()].filter((other) => attempts.get(other)?.iWine === iWine && !mayBeMade(other));
  const attempt: Attempt = attempts.get(id) ?? {
    iWine,
    knownIds: new Set([...bottles.bottles.ids, ...mycellar.bottles.ids]),
    isUnclear: false,
  };
  attempts.set(id, attempt);

  return changeInTurn(`new bottles of ${iWine}`, async () => {
    // Nobody could tell whose bottles are new. And on a dead line, one time-out would follow the other.
    if (waiting.some(mayBeMade)) throw new Error('Another request for this wine has no answer');
    const checkSession = holdSession();
    const send = async () => {
      const { sent, isUnclear } = attempt;
      // Bottles that weren't there, and that the member has changed since, are others.
      const earlier = sent && (isUnclear || isEqual(sent, request)) && (await findMade(attempt, sent));
      if (earlier) return earlier;
      checkSession();
      Object.assign(attempt, { sent: request, isUnclear: true });
      return create().catch((failure: RequestError) => {
        if (isRefused(failure)) attempts.delete(id);
        throw failure;
      });
    };
    const find = () => findMade(attempt, request);
    const created = await sendAndCheck(send, find);
    // The answer may name none. When nobody can look for them either, the service's word counts.
    const made = created.length ? created : await find().catch(() => created);
    if (!made) throw new Error('The service has created no bottles');
    attempts.delete(id);
    for (const { iBottle } of made) attempts.forEach(({ knownIds }) => knownIds.add(iBottle));
    return made;
  });
}
