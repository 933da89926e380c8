import { z } from 'zod';

import type { WineVintage } from '@/api/records/wine';
import { NON_VINTAGE } from '@/constants/bottles';

import { wineRecord, wineVintage } from '../responses/wineRecord';
import { findWine } from '../responses/wineIdentity';
import { withoutZeros } from '../responses/wineSearch';
import { BLANKWATER, wineId } from '../data/catalogue';
import { wineParams, type Resource } from '../http/api';
import { badRequest, HttpError } from '../http/httpErrors';

const FIRST_VINTAGE = 1700;

export const wines: Resource = (api, { store }) => {
  api.get('/wines/:iWine', { schema: { params: wineParams } }, async ({ viewer, params }) =>
    wineRecord(viewer, findWine(store, params.iWine)),
  );

  /** Includes the requested wine. */
  api.get(
    '/wines/:iWine/vintages',
    { schema: { params: wineParams } },
    async ({ viewer, params }): Promise<WineVintage[]> => {
      const { iMasterFamily } = findWine(store, params.iWine);
      return store.wines.where('iMasterFamily', iMasterFamily).map((wine) => wineVintage(viewer, wine));
    },
  );

  api.post(
    '/wines/:iWine/vintage',
    { schema: { params: wineParams, body: z.strictObject({ vintage: z.number().int() }) } },
    async ({ params, body: { vintage } }) => {
      const { iMasterFamily } = findWine(store, params.iWine);
      if (vintage !== NON_VINTAGE && (vintage < FIRST_VINTAGE || vintage > store.clock.year())) {
        throw badRequest({ vintage: 'This is not a vintage.' });
      }
      const siblings = store.wines.where('iMasterFamily', iMasterFamily);
      const existing = siblings.find(({ Vintage }) => Vintage === vintage);
      const { iWine } =
        existing ??
        store.wines.put({
          iWine: wineId(iMasterFamily, vintage),
          iMasterFamily,
          Vintage: vintage,
          labels: [],
          upcCodes: [],
          reviews: [],
          publicationWindows: [],
        });
      return { iWine };
    },
  );

  api.post(
    '/wines/:iWine/upc/:upc',
    { schema: { params: wineParams.extend({ upc: z.string().regex(/^\d+$/) }) } },
    async ({ params: { iWine, upc } }) => {
      const wine = findWine(store, iWine);
      const others = wine.upcCodes.filter(({ UPCCode }) => withoutZeros(UPCCode) !== withoutZeros(upc));
      store.wines.put({ ...wine, upcCodes: [...others, { UPCCode: upc, Flagged: false }] });
      return {};
    },
  );

  api.get('/wheretobuy/:iWine/prices/', { schema: { params: wineParams } }, async ({ params }) => {
    const { iWine, offers } = findWine(store, params.iWine);
    if (iWine === BLANKWATER) {
      throw new HttpError(500, { error: 'server_error', error_description: 'The offers can’t be reached.' });
    }
    return offers === undefined ? {} : { winesearcher: { link: offers } };
  });
};
