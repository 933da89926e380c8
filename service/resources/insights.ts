import { z } from 'zod';

import type { SimilarWine } from '@/api/records/assistant';

import { opinionOf, scoresOf } from '../responses/wineFacts';
import { findWine, wineIdentity } from '../responses/wineIdentity';
import { BLANKWATER } from '../data/catalogue';
import { foodPairing, isSame, similarity, similarSummary, summary, willYouLikeIt } from '../data/insights';
import { wineParams, type Resource } from '../http/api';
import { flag } from '../http/fields';
import { HttpError } from '../http/httpErrors';
import type { WineFamily } from '../store/records';

const SIMILAR_WINES = 6;

/** The assistant's answers about a wine. */
export const insights: Resource = (api, { store }) => {
  const schema = { params: wineParams };
  const identify = (iWine: number) => wineIdentity(store, findWine(store, iWine));

  api.get('/insights/:iWine', { schema }, async ({ viewer, params: { iWine } }) => {
    const { CScore, CNotes, ownRatings } = scoresOf(viewer, iWine);
    const othersScore = CNotes > 0 ? CScore : undefined;
    const { likeIt } = opinionOf(viewer, iWine);
    return { data: willYouLikeIt(identify(iWine), { likeIt, ownScore: ownRatings.at(-1), score: othersScore }) };
  });

  api.get('/insights/foodpairing/:iWine', { schema }, async ({ params }) => ({
    data: foodPairing(identify(params.iWine)),
  }));

  api.get('/insights/summary/:iWine', { schema }, async ({ params: { iWine } }) => {
    if (iWine === BLANKWATER) {
      throw new HttpError(500, { error: 'server_error', error_description: 'There is nothing to summarise.' });
    }
    return { data: summary(identify(iWine), store.notes.where('iWine', iWine).length) };
  });

  /** Wines from the same region first, then from the same country, and within each the same type first. */
  api.get(
    '/insights/similar/:iWine',
    {
      schema: { ...schema, querystring: z.object({ filter: z.coerce.number().int().min(1).max(4).optional() }) },
    },
    async ({ params: { iWine }, query: { filter } }): Promise<{ data: SimilarWine[] } | { message: string }> => {
      if (iWine === BLANKWATER) return { message: 'No similar wines found.' };
      const { iMasterFamily } = findWine(store, iWine);
      const wine = identify(iWine);
      const distance = (family: WineFamily) => {
        const away = isSame('Region', wine, family) ? 0 : isSame('Country', wine, family) ? 2 : 4;
        return away + Number(family.Type !== wine.Type);
      };
      const nearest = store.families
        .all()
        .filter((family) => family.iMasterFamily !== iMasterFamily)
        .sort((one, other) => distance(one) - distance(other));
      return {
        data: nearest.slice(0, SIMILAR_WINES).map((family) => ({
          iMasterFamily: family.iMasterFamily,
          name: family.Wine,
          similarity: similarity(wine, family, filter),
          variety: family.Varietal ?? '',
          sub_region: family.SubRegion ?? '',
          summary: similarSummary(family.iMasterFamily),
        })),
      };
    },
  );

  for (const question of ['', 'foodpairing/', 'summary/', 'similar/']) {
    api.post(
      `/insights/${question}:iWine/feedback`,
      {
        schema: {
          ...schema,
          body: z.strictObject({ thumbsup: flag, feedback: z.string() }),
        },
      },
      async ({ params }) => {
        findWine(store, params.iWine);
        return { data: 'Feedback added successfully.' };
      },
    );
  }
};
