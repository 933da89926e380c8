import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';
import { getNamePlace, learnNameOrder, sortByLetters } from '@/utils/texts/textOrder';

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
    /** The first bottle of the wine: all of them repeat its reviews, which take long to gather. */
    reviewed,
    /** Made when a card is asked for its bottles. */
    knownBottle: undefined as Bottle | undefined,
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
    /** The last group that it was the first of. */
    latestGroup: undefined as WineGroup | undefined,
  };
}

/**
 * What the lists read of a bottle. The phones' engine reads records of more than 64 fields, as the bottles are, many
 * times slower than this copy, which is made once for each bottle.
 */
export type ListedBottle = ReturnType<typeof createListedBottle>;

export const getBottle = (listed: ListedBottle): Bottle =>
  (listed.knownBottle ??= mapCellarBottleToBottle(listed.source));

/** The bottle's own fields among them, which a `CellarBottle` has as well. */
export type BottleFacts = Pick<CellarBottle, keyof ListedBottle & keyof CellarBottle>;

/** As queries are read, which lose their dots: "N.V." becomes "nv". */
const foldText = (text: string) =>
  removeDiacritics(text.includes('&') ? decodeHtmlEntities(text) : text)
    .toLowerCase()
    .replaceAll('.', '');

/** Bottles of one wine repeat their texts. */
function createFold(): Fold {
  const folded = new Map<string, string>();
  return (text) => {
    if (!text) return '';
    const known = folded.get(text) ?? foldText(text);
    folded.set(text, known);
    return known;
  };
}

type Wine = [ListedBottle, ...ListedBottle[]];

/** By name; of one name the newest vintage first. */
function orderByName(wines: Wine[]): Wine[] {
  learnNameOrder(wines.map(([{ sortWine }]) => sortWine));
  return wines
    .map((wine) => ({ wine, place: getNamePlace(wine[0].sortWine) ?? 0, vintage: wine[0].vintage }))
    .sort((a, b) => a.place - b.place || b.vintage - a.vintage)
    .map(({ wine }) => wine);
}

const known = new WeakMap<CellarBottle, ListedBottle>();

function createListing() {
  const fold = createFold();
  const wines = new Map<number, Wine>();
  const add = (source: CellarBottle) => {
    let bottle = known.get(source);
    const wine = wines.get((bottle ?? source).iWine);
    if (!bottle) known.set(source, (bottle = createListedBottle(source, wine?.[0].source ?? source, fold)));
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

/** The start of the app and what the member opened last come first. */
const QUIET_TIME_MS = 1000;
const SLICE_MS = 4;
const PAUSE_MS = 12;
/** As many as are put in order within a slice. */
const NAMES_AT_ONCE = 250;

function* prepareSteps(bottles: readonly CellarBottle[]) {
  const { wines, add } = createListing();
  for (const source of bottles) yield add(source);
  const names = sortByLetters(Array.from(wines.values(), ([{ sortWine }]) => sortWine));
  for (let first = 0; first < names.length; first += NAMES_AT_ONCE) {
    yield learnNameOrder(names.slice(first, first + NAMES_AT_ONCE));
  }
  prepared.set(bottles, listWines(wines));
}

/** Lists the bottles before a list is opened, in slices that no press has to wait for. Returns a function that ends it. */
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

/** The bottles wine by wine, in the order of their names. All later steps keep that order and sort only what differs. */
export const listBottles = memoizePerList(listAll);
