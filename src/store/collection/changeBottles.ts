import { fetchMyBottlesByWineId } from '@/api/bottles';
import { enqueueChange } from '@/api/client/enqueueChange';
import type { RequestError } from '@/api/client/handleResponse';
import { isClientError, parseErrorResponse } from '@/api/client/errorResponses';
import { retryOnce } from '@/api/client/retryOnce';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { BottleOfWine } from '@/api/records/bottle';

type BottleChange = {
  /** Undefined if the store lacks the bottles. */
  wineId: number | undefined;
  inventory: readonly number[];
  send: () => Promise<void>;
  /** Gets undefined for a bottle that the member no longer has. Omitted for idempotent changes, which are retried. */
  isDone?: (bottle: BottleOfWine | undefined) => boolean;
};

/** A 400 about `inventory`, or about no field, isn't final: an earlier attempt may have made the change. */
const isFinal = ({ status, data }: RequestError) =>
  isClientError({ status }) &&
  (status !== 400 || parseErrorResponse(data).some(([field]) => field !== 'inventory' && field !== 'root'));

/**
 * After a lost response or a rejection that isn't final, fetches the bottles to see whether the change was made.
 * Without `wineId` or `isDone`, retries once after a lost response instead.
 */
export function changeBottles({ wineId, inventory, send, isDone }: BottleChange): Promise<unknown> {
  const subject = `bottles of ${wineId}`;
  if (wineId === undefined || !isDone) return retryOnce(subject, send, { isReplaceable: false });
  const check = async () => {
    const bottles = await fetchMyBottlesByWineId(wineId);
    return inventory.every((id) => isDone(bottles.find(({ iBottle }) => iBottle === id)));
  };
  return enqueueChange(subject, () => sendAndCheck<unknown>(send, check, isFinal));
}
