import { z } from 'zod';

import type { AutocompleteSuggestion, GroupedWineSearchResponse } from '@/api/records/search';
import { BottleState } from '@/constants/bottles';
import { SearchMethod } from '@/constants/search';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { bottlesOfMember } from '../responses/ownedBottles';
import { familyOf, findWine } from '../responses/wineIdentity';
import { familyRecord, findByCode, findFamilies, SEARCH_HEADERS, searchSummary } from '../responses/wineSearch';
import type { Resource, Viewer } from '../http/api';

const SUGGESTIONS = 10;

const STATES = {
  cellar: [BottleState.IN_MY_CELLAR],
  consumed: [BottleState.CONSUMED],
  pending: [BottleState.PENDING],
  purchased: Object.values(BottleState),
} as const;

export const wineSearch: Resource = (api, { store }) => {
  api.post(
    '/search/wine/grouped',
    {
      schema: {
        body: z.strictObject({ term: z.string(), method: z.enum([SearchMethod.EXACT, SearchMethod.UPC]).optional() }),
      },
    },
    async ({ viewer, body: { term, method } }): Promise<GroupedWineSearchResponse> => {
      const find = {
        text: () => findFamilies(store, term),
        [SearchMethod.EXACT]: () => store.families.all().filter(({ Wine }) => decodeHtmlEntities(Wine) === term),
        [SearchMethod.UPC]: () => findByCode(store, term),
      };
      const found = find[method ?? 'text']();
      return { Results: found.map((family) => familyRecord(viewer, family)), Summary: searchSummary(found, term) };
    },
  );

  const familiesOwned = ({ iUser }: Viewer, states: readonly BottleState[]) =>
    new Set(
      bottlesOfMember(store, iUser)
        .filter(({ bottle }) => states.includes(bottle.BottleState))
        .map(({ purchase }) => familyOf(store, findWine(store, purchase.iWine))),
    );

  api.get(
    '/ac/:kind',
    {
      schema: {
        params: z.strictObject({ kind: z.enum(['wines', 'cellar', 'consumed', 'pending', 'purchased']) }),
        querystring: z.object({ q: z.string().min(2) }),
      },
    },
    async ({ viewer, params: { kind }, query }, reply): Promise<AutocompleteSuggestion[]> => {
      void reply.headers(SEARCH_HEADERS);
      const owned = kind === 'wines' ? undefined : familiesOwned(viewer, STATES[kind]);
      return findFamilies(store, query.q)
        .filter((family) => owned?.has(family) ?? true)
        .slice(0, SUGGESTIONS)
        .map(({ Wine }) => ({ label: decodeHtmlEntities(Wine) }));
    },
  );
};
