import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';
import { getNameRank, prepareNameOrder, sortByLetters } from '@/utils/texts/textOrder';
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

function createListing() {
  const fold = createFold();
  const wines = new Map<number, Wine>();
  const add = (source: CellarBottle) => {
    let bottle = cache.get(source);
    const wine = wines.get((bottle ?? source).iWine);
    if (!bottle) cache.set(source, (bottle = createListedBottle(source, wine?.[0].source ?? source, fold)));
    if (wine) wine.push(bottle);
    else wines.set(bottle.iWine, [bottle]);
  };
  return { wines, add };
}

function listWines(wines: ReadonlyMap<number, Wine>): readonly ListedBottle[] {
  const listed: ListedBottle[] = [];
  for (const wine of orderByName([...wines.values()])) for (const bottle of wine) listed.push(bottle);
  return listed;
}

const prepared = new WeakMap<readonly CellarBottle[], readonly ListedBottle[]>();

function listAll(bottles: readonly CellarBottle[]): readonly ListedBottle[] {
  const ready = prepared.get(bottles);
  if (ready) return ready;
  const { wines, add } = createListing();
  for (const source of bottles) add(source);
  return listWines(wines);
}

/** Delay, so that the app's start and a screen that was just opened aren't slowed down. */
const QUIET_TIME_MS = 1000;
const SLICE_MS = 4;
const PAUSE_MS = 12;
/** The number of names that can be sorted within a slice. */
const NAMES_PER_SLICE = 250;

function* prepareSteps(bottles: readonly CellarBottle[]) {
  const { wines, add } = createListing();
  for (const source of bottles) yield add(source);
  const names = sortByLetters(Array.from(wines.values(), ([{ sortWine }]) => sortWine));
  for (let first = 0; first < names.length; first += NAMES_PER_SLICE) {
    yield prepareNameOrder(names.slice(first, first + NAMES_PER_SLICE));
  }
  prepared.set(bottles, listWines(wines));
}

/** Prepares the list before it is opened, in slices too short to delay a press. Returns a function that cancels it. */
export function prepareBottles(bottles: readonly CellarBottle[]): () => void {
  const steps = prepareSteps(bottles);
  const work = () => {
    const end = Date.now() + SLICE_MS;
    let isDone: boolean | undefined;
    do isDone = steps.next().done;
    while (!isDone && Date.now() < end);
    if (!isDone) timer = setTimeout(work, PAUSE_MS);
  };
  let timer = setTimeout(work, QUIET_TIME_MS);
  return () => clearTimeout(timer);
}

/**
 * Lists the bottles by wine, sorted by the wines' names, newest vintage first. Filtering and grouping keep this order,
 * so that the cards needn't be sorted by name again.
 */
export const listBottles = memoizePerList(listAll);
