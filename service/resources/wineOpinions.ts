import { z } from 'zod';

import type { WineDrinkDates } from '@/api/records/wine';
import { BottleSizeKey } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getDisplayKey, getPublicationName } from '@/constants/reviewSources';

import { bottlesOfMember } from '../responses/ownedBottles';
import { changeOpinion, hasOwnWindow, opinionOf, ownValue } from '../responses/wineFacts';
import { findWine } from '../responses/wineIdentity';
import { auctionValues, communityValues } from '../responses/wineRecord';
import { wineParams, type Resource, type Viewer } from '../http/api';
import { flag, price, sizeCode } from '../http/fields';
import type { Wine } from '../store/records';

const ENCODED_NOTE_LENGTH = 100_000;

/** A year as typed, or an empty string for none. */
const typedYear = z
  .string()
  .regex(/^([1-9]\d{3})?$/, 'This is not a year.')
  .transform((text) => (text === '' ? undefined : Number(text)));

export const wineOpinions: Resource = (api, { store }) => {
  const schema = { params: wineParams };

  api.post(
    '/wines/:iWine/like',
    { schema: { ...schema, body: z.strictObject({ likeIt: flag }) } },
    async ({ viewer, params, body }) => {
      const { iWine } = findWine(store, params.iWine);
      changeOpinion(viewer, iWine, { likeIt: body.likeIt === 1 });
      return { iWine, LikeIt: body.likeIt === 1 };
    },
  );

  api.delete('/wines/:iWine/like', { schema }, async ({ viewer, params }) => {
    changeOpinion(viewer, findWine(store, params.iWine).iWine, { likeIt: undefined });
    return {};
  });

  api.get('/wines/:iWine/dates', { schema }, async ({ viewer, params }): Promise<WineDrinkDates> => ({
    DrinkDates: drinkDates(viewer, findWine(store, params.iWine)),
  }));

  api.put(
    '/wines/:iWine/dates',
    { schema: { ...schema, body: z.strictObject({ beginConsume: typedYear, endConsume: typedYear }) } },
    async ({ viewer, params, body }) => {
      const { iWine } = findWine(store, params.iWine);
      changeOpinion(viewer, iWine, { BeginConsume: body.beginConsume, EndConsume: body.endConsume });
      return {};
    },
  );

  api.get('/wines/:iWine/valuation', { schema }, async ({ viewer, params }) => {
    const wine = findWine(store, params.iWine);
    return {
      valuations: ownValuations(viewer, wine.iWine),
      community: communityValues(viewer, wine).map(({ Size, Amount, Currency }) => ({
        Size,
        AveragePrice: Amount,
        TargetCurrency: Currency,
      })),
      wmj: auctionValues(viewer, wine).map(({ Size, Amount, Currency }) => ({
        Size,
        Price: Amount,
        TargetCurrency: Currency,
        WineID: wine.auctionWineID,
      })),
    };
  });

  /** 0 means that the member has cleared the field. */
  api.put(
    '/wines/:iWine/valuation',
    { schema: { ...schema, body: z.strictObject({ valuation: price, iSize: sizeCode }) } },
    async ({ viewer, params, body: { valuation, iSize } }) => {
      const { iWine } = findWine(store, params.iWine);
      const others = opinionOf(viewer, iWine).values.filter((value) => value.iSize !== iSize);
      const value = { iSize, amount: valuation, currency: viewer.member.CurrencyCode };
      changeOpinion(viewer, iWine, { values: valuation === 0 ? others : [...others, value] });
      return {};
    },
  );

  /** The text arrives encoded, and is returned unchanged. */
  api.post(
    '/wines/:iWine/notes/private',
    { schema: { ...schema, body: z.strictObject({ privateNote: z.string().max(ENCODED_NOTE_LENGTH) }) } },
    async ({ viewer, params, body }) => {
      changeOpinion(viewer, findWine(store, params.iWine).iWine, { privateNote: body.privateNote });
      return {};
    },
  );

  api.delete('/wines/:iWine/notes/private', { schema }, async ({ viewer, params }) => {
    changeOpinion(viewer, findWine(store, params.iWine).iWine, { privateNote: undefined });
    return {};
  });
};

function drinkDates(viewer: Viewer, wine: Wine): WineDrinkDates['DrinkDates'] {
  const opinion = opinionOf(viewer, wine.iWine);
  const { BeginConsume, EndConsume } = opinion;
  const users = 3 + (wine.iWine % 40);
  return {
    ...(hasOwnWindow(opinion) && { MY: { Source: 'My Dates', BeginConsume, EndConsume } }),
    ...(wine.window && { QV: { Source: 'Community Dates', ...wine.window, BeginUsers: users, EndUsers: users - 2 } }),
    ...Object.fromEntries(
      wine.publicationWindows.map(({ key, ...window }) => [
        getDisplayKey(key),
        { Source: getPublicationName(key), ...window },
      ]),
    ),
  };
}

/** 750ml and every size that the member has bottles of. */
function ownValuations(viewer: Viewer, iWine: number) {
  const owned = bottlesOfMember(viewer.store, viewer.iUser, iWine).map(({ purchase }) => purchase.iSize);
  return [...new Set([BottleSizeKey['750ml'], ...owned])].map((iSize, index) => ({
    Size: getBottleSizeFromiSize(iSize).Size,
    iSize,
    Valuation: ownValue(viewer, iWine, iSize) ?? null,
    DefaultCurrency: viewer.member.CurrencyCode,
    SortUsage: index + 1,
  }));
}
