import { fetchMyBottlesByWineId } from '@/api/bottles';
import { changeInTurn } from '@/api/client/changeInTurn';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import { retryOnce } from '@/api/client/retryOnce';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { BottleOfWine } from '@/api/records/bottle';

type BottleChange = {
  /** Without it the change is repeated, not checked: the bottles don't show it, or nobody knows their wine. */
  wineId: number | undefined;
  inventory: readonly number[];
  send: () => Promise<void>;
  /** Gets nothing for a bottle that the member has no more. */
  isMade: (bottle: BottleOfWine | undefined) => boolean;
};

/** The service also refuses the retry of a change that it has made: for its bottles, or without a word. */
const isFinal = ({ status, data }: RequestError) =>
  isRefused({ status }) &&
  (status !== 400 || parseErrorResponse(data).some(([field]) => field !== 'inventory' && field !== 'root'));

/** Where the answer is lost, the bottles show whether the change was made. */
export const changeBottles = ({ wineId, inventory, send, isMade }: BottleChange): Promise<unknown> =>
  wineId === undefined
    ? retryOnce(send)
    : changeInTurn(`bottles of ${wineId}`, () =>
        sendAndCheck<unknown>(
          send,
          async () => {
            const bottles = await fetchMyBottlesByWineId(wineId);
            return inventory.every((id) => isMade(bottles.find(({ iBottle }) => iBottle === id)));
          },
          isFinal,
        ),
      );
