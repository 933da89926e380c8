import { fetchMyBottlesByWineId } from '@/api/bottles';
import { changeInTurn } from '@/api/client/changeInTurn';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import { retryOnce } from '@/api/client/retryOnce';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { BottleOfWine } from '@/api/records/bottle';

type BottleChange = {
  /** Undefined for bottles that the collection lacks. */
  wineId: number | undefined;
  inventory: readonly number[];
  send: () => Promise<void>;
  /** Gets nothing for a bottle that the member no longer has. Absent for idempotent changes: they are retried. */
  isMade?: (bottle: BottleOfWine | undefined) => boolean;
};

/** A refusal that names the bottles, or no field, may mean that an earlier attempt has made the change. */
const isFinal = ({ status, data }: RequestError) =>
  isRefused({ status }) &&
  (status !== 400 || parseErrorResponse(data).some(([field]) => field !== 'inventory' && field !== 'root'));

/** When the response is lost, the bottles show whether the change was made. */
export function changeBottles({ wineId, inventory, send, isMade }: BottleChange): Promise<unknown> {
  const subject = `bottles of ${wineId}`;
  if (wineId === undefined || !isMade) return retryOnce(subject, send);
  const check = async () => {
    const bottles = await fetchMyBottlesByWineId(wineId);
    return inventory.every((id) => isMade(bottles.find(({ iBottle }) => iBottle === id)));
  };
  return changeInTurn(subject, () => sendAndCheck<unknown>(send, check, isFinal));
}
