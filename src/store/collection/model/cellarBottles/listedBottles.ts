import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';
import { getNameRank, prepareNameOrder } from '@/utils/texts/textOrder';
import { toSearchText } from '@/utils/texts/toSearchText';

import type { Bottle } from '../bottles/bottle';
import { mapCellarBottleToBottle } from '../bottles/mapBottles';
import { memoizePerList } from '../memoizePerList';
import { withoutLeadingZeros } from '../search/withoutLeadingZeros';
import type { WineGroup } from '../wines/createWine';
import type { CellarBottle } from './cellarBottle';

type Fold = (text?: string | null) => string;

function createListedBottle(source: CellarBottle, reviewed: CellarBottle, fold: Fold) {
  return {
    source,
    /** The wine's first bottle. Reviews are read only from it: they are the same for all, and slow to collect. */
    reviewed,
    /** Created when the `bottles` of a card are read. */
    cachedBottle: undefined as Bottle | undefined,
    searchText: fold(source.keywords),
    searchNote: fold(source.consumptionNote),
    barcode: withoutLeadingZeros(String(source.barcode ?? '')),
    upcInfo: String(source.upcInfo ?? ''),
    iBottle: source.iBottle,
    bottleState: source.bottleState,
    iWine: source.iWine,
    type: source.type,
    color: source.color,
    category: source.category,
    consumptionDate: source.consumptionDate,
    vintage: source.vintage,
    wine: source.wine,
    sortWine: source.sortWine ?? '',
    producer: source.producer,
    varietal: source.varietal,
    masterVarietal: source.masterVarietal,
    country: source.country,
    region: source.region,
    subRegion: source.subRegion,
    appellation: source.appellation,
    imageFileName: source.imageFileName,
    currency: source.currency,
    value: source.value,
    price: source.price,
    nativePrice: source.nativePrice,
    size: source.size,
    sortSize: source.sortSize,
    storeName: source.storeName,
    purchaseDate: source.purchaseDate,
    deliveryDate: source.deliveryDate,
    location: source.location,
    bin: source.bin,
    binSort: source.binSort === NO_BIN_LABEL ? FLOAT_LAST_ASC : source.binSort,
    beginConsume: source.beginConsume,
    endConsume: source.endConsume,
    pScore: source.pScore,
    cScore: source.cScore,
    cNotes: source.cNotes,
    /** The latest group with this as its first bottle. */
    latestGroup: undefined as WineGroup | undefined,
  };
}

/**
 * The fields of a bottle that the lists read, copied once per bottle: Hermes is many times slower at reading objects
 * with more than 64 fields, such as `CellarBottle`.
 */
export type ListedBottle = ReturnType<typeof createListedBottle>;

export const getBottle = (listed: ListedBottle): Bottle =>
  (listed.cachedBottle ??= mapCellarBottleToBottle(listed.source));

/** The fields that `ListedBottle` and `CellarBottle` have in common. */
export type BottleFacts = Pick<CellarBottle, keyof ListedBottle & keyof CellarBottle>;

/** Normalizes like search queries, which lose their dots: "N.V." becomes "nv". */
const foldText = (text: string) => toSearchText(text).toLowerCase().replaceAll('.', '');

/** Memoized, because bottles of one wine repeat their texts. */
function createFold(): Fold {
  const folded = new Map<string, string>();
  return (text) => {
    if (!text) return '';
    const cached = folded.get(text) ?? foldText(text);
    folded.set(text, cached);
    return cached;
  };
}

type Wine = [ListedBottle, ...ListedBottle[]];

function orderByName(wines: Wine[]): Wine[] {
  prepareNameOrder(wines.map(([{ sortWine }]) => sortWine));
  return wines
    .map((wine) => ({ wine, rank: getNameRank(wine[0].sortWine) ?? 0, vintage: wine[0].vintage }))
    .sort((a, b) => a.rank - b.rank || b.vintage - a.vintage)
    .map(({ wine }) => wine);
}

const cache = new WeakMap<CellarBottle, ListedBottle>();

function listAll(bottles: readonly CellarBottle[]): readonly ListedBottle[] {
  const fold = createFold();
  const wines = new Map<number, Wine>();
  for (const source of bottles) {
    let bottle = cache.get(source);
    const wine = wines.get((bottle ?? source).iWine);
    if (!bottle) cache.set(source, (bottle = createListedBottle(source, wine?.[0].source ?? source, fold)));
    if (wine) wine.push(bottle);
    else wines.set(bottle.iWine, [bottle]);
  }
  return orderByName([...wines.values()]).flat();
}

/**
 * Lists the bottles by wine, sorted by the wines' names, newest vintage first. Filtering and grouping keep this order,
 * so that the cards needn't be sorted by name again.
 */
export const listBottles = memoizePerList(listAll);
