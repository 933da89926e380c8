import { z } from 'zod';

import type { CellarHierarchyNode, CellarTimePoint } from '@/api/records/chart';
import { BottleState } from '@/constants/bottles';
import { cutToDay } from '@/utils/isoDates';

import { bottlesOfMember, type OwnedBottle } from '../responses/ownedBottles';
import { drinkingWindow, OPEN_END } from '../responses/wineFacts';
import { familyOf, findWine } from '../responses/wineIdentity';
import type { Resource, Viewer } from '../http/api';
import type { WineFamily } from '../store/records';

const UNKNOWN = 'Unknown';

const GROUPS = {
  MasterVarietal: 'MasterVarietal',
  Region: 'Region',
  Color: 'Color',
  Type: 'Type',
  vineyard: 'Vineyard',
  producer: 'Producer',
} as const satisfies Record<string, keyof WineFamily>;

const groupNames = Object.keys(GROUPS) as (keyof typeof GROUPS)[];

type ChartCountRow = [label: string, count: number];

function count(labels: string[]): ChartCountRow[] {
  const counts = new Map<string, number>();
  for (const label of labels) counts.set(label, (counts.get(label) ?? 0) + 1);
  return [...counts];
}

export const charts: Resource = (api, { store }) => {
  const winesInCellar = ({ iUser }: Viewer) =>
    bottlesOfMember(store, iUser)
      .filter(({ bottle }) => bottle.BottleState === BottleState.IN_MY_CELLAR)
      .map(({ purchase }) => findWine(store, purchase.iWine));

  /** The size of the cellar, one point a month. */
  api.get('/ds/cellartime', async ({ viewer }): Promise<CellarTimePoint[]> => {
    const stays = bottlesOfMember(store, viewer.iUser).flatMap(stayInCellar(store.clock.today()));
    if (stays.length === 0) return [];
    const now = store.clock.now();
    const first = stays.reduce(
      (earliest, { from }) => (from && from < earliest ? from : earliest),
      store.clock.today(),
    );
    const moments = [now.getTime()];
    for (let month = startOfMonth(now); month >= Date.parse(first); month = startOfMonth(new Date(month - 1))) {
      moments.unshift(month);
    }
    const [arrived, left] = [countUntil(stays.map(({ from }) => from)), countUntil(stays.map(({ to }) => to))];
    return moments.map((moment) => {
      const day = cutToDay(new Date(moment).toISOString());
      return { Date: moment, Cellared: arrived(day) - left(day) };
    });
  });

  api.get(
    '/ds/cellar',
    { schema: { querystring: z.object({ groupby: z.enum(groupNames) }) } },
    async ({ viewer, query }): Promise<ChartCountRow[]> =>
      count(winesInCellar(viewer).map((wine) => familyOf(store, wine)[GROUPS[query.groupby]] ?? UNKNOWN)),
  );

  /** Bottles by the last year of their drinking window, years without bottles included. */
  api.get('/ds/drinkingwindow', async ({ viewer }): Promise<ChartCountRow[]> => {
    const years = winesInCellar(viewer).map((wine) => drinkingWindow(viewer, wine)?.EndConsume ?? OPEN_END);
    const known = years.filter((year) => year !== OPEN_END);
    const first = Math.min(...known);
    const length = known.length === 0 ? 0 : Math.max(...known) - first + 1;
    const rows = Array.from({ length }, (_, index): ChartCountRow => {
      const year = first + index;
      return [String(year), known.filter((one) => one === year).length];
    });
    return known.length < years.length ? [...rows, [UNKNOWN, years.length - known.length]] : rows;
  });

  api.get(
    '/ds/cellarHierarchy',
    { schema: { querystring: z.object({ levels: z.literal('country') }) } },
    async ({ viewer }): Promise<CellarHierarchyNode> => {
      const rows = count(winesInCellar(viewer).map((wine) => familyOf(store, wine).Country ?? UNKNOWN));
      return rows.length === 0 ? {} : { Children: rows.map(([Name, Cellared]) => ({ Name, Cellared })) };
    },
  );
};

/** Returns a function that counts the days up to a given one. Its calls must be in ascending order. */
function countUntil(days: string[]) {
  const sorted = [...days].sort();
  let count = 0;
  return (day: string) => {
    while ((sorted[count] ?? '9999') <= day) count += 1;
    return count;
  };
}

const startOfMonth = (date: Date) => Date.UTC(date.getUTCFullYear(), date.getUTCMonth(), 1);

/**
 * The period in which a bottle was in the cellar. Without a delivery or purchase date it was there from the beginning.
 * Dates in the future count as today, because the bottle has already been delivered or consumed.
 */
const stayInCellar =
  (today: string) =>
  ({ bottle, purchase }: OwnedBottle) => {
    if (bottle.BottleState === BottleState.PENDING) return [];
    const past = (day: string) => (day < today ? day : today);
    const from = past(bottle.DeliveryDate ?? purchase.PurchaseDate ?? '');
    const to = bottle.BottleState === BottleState.CONSUMED ? past(bottle.ConsumptionDate ?? '') : '9999';
    return from < to ? [{ from, to }] : [];
  };
