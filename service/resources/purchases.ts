import { z } from 'zod';

import type { WinePurchase, WinePurchasesResponse } from '@/api/records/purchase';

import { purchaseRecord } from '../responses/bottleRecords';
import { bottlesOfPurchases } from '../responses/ownedBottles';
import { findWine, wineIdentity } from '../responses/wineIdentity';
import { bottleChanges, purchaseChanges } from '../changes/bottleRequests';
import { changeBottles, checkDeliveryDate } from '../changes/changeBottles';
import { id, wineParams, type Resource, type Viewer } from '../http/api';
import { currency, dateOrNone, price, purchaseNote } from '../http/fields';
import { notFound, orNotFound } from '../http/httpErrors';

export const purchases: Resource = (api, { store }) => {
  const purchasesOf = (viewer: Viewer, iWine: number): WinePurchase[] =>
    store.purchases
      .where('iWine', iWine)
      .filter(({ iUser }) => iUser === viewer.iUser)
      .map((purchase) => purchaseRecord(viewer, purchase));

  api.get(
    '/bottles/wine/:iWine/purchase',
    { schema: { params: wineParams } },
    async ({ viewer, params }): Promise<WinePurchasesResponse> => {
      const identity = wineIdentity(store, findWine(store, params.iWine));
      const { iWine, Wine, Vintage, Producer, Locale, Type, Varietal, Country, Region } = identity;
      return {
        wine: { iWine, Wine, Vintage, Producer, Locale, Type, Varietal, Country, Region },
        purchases: purchasesOf(viewer, iWine),
      };
    },
  );

  api.put(
    '/bottles/wine/:iWine/purchase/:iPurchase',
    {
      schema: {
        params: wineParams.extend({ iPurchase: id }),
        body: z.strictObject({
          bottleCost: price.optional(),
          bottleCostCurrency: currency,
          purchaseDate: dateOrNone,
          purchaseNote,
          storeName: z.string(),
          deliveryDate: dateOrNone.optional(),
        }),
      },
    },
    async ({ viewer, params, body }) => {
      const purchase = orNotFound(store.purchases.get(params.iPurchase), 'There is no such purchase.');
      if (purchase.iUser !== viewer.iUser || purchase.iWine !== params.iWine) throw notFound();
      checkDeliveryDate(body.purchaseDate, body.deliveryDate);
      const owned = bottlesOfPurchases(store, [purchase]);
      changeBottles(store, owned, bottleChanges({ deliveryDate: body.deliveryDate }), purchaseChanges(viewer, body));
      return { data: purchasesOf(viewer, params.iWine) };
    },
  );
};
