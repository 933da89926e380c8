import { fetchMyBottlesByWineId } from '@/api/bottles';
import { changeInTurn } from '@/api/client/changeInTurn';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import { retryOnce } from '@/api/client/retryOnce';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { BottleOfWine } from '@/api/records/bottle';

type BottleChange = {
  /** Undefined if the store lacks the bottles. */
  wineId: number | undefined;
  inventory: readonly number[];
  send: () => Promise<void>;
  /** Gets undefined for a bottle that the member no longer has. Omitted for idempotent changes, which are retried. */
  isMade?: (bottle: BottleOfWine | undefined) => boolean;
};

/** A 400 about `inventory`, or about no field, isn't final: an earlier attempt may have made the change. */
const isFinal = ({ status, data }: RequestError) =>
  isRefused({ status }) &&
  (status !== 400 || parseErrorResponse(data).some(([field]) => field !== 'inventory' && field !== 'root'));

/**
 * After a lost response or a refusal that isn't final, fetches the bottles to see whether the change was made. Without
 * `wineId` or `isMade`, retries once after a lost response instead.
 */
export function changeBottles({ wineId, inventory, send, isMade }: BottleChange): Promise<unknown> {
  const subject = `bottles of ${wineId}`;
  if (wineId === undefined || !isMade) return retryOnce(subject, send);
  const check = async () => {
    const bottles = await fetchMyBottlesByWineId(wineId);
    return inventory.every((id) => isMade(bottles.find(({ iBottle }) => iBottle === id)));
  };
  return changeInTurn(subject, () => sendAndCheck<unknown>(send, check, isFinal));
}
