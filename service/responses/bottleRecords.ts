import type { BottleResponse, WineBottleResponse } from '@/api/records/bottle';
import type { WinePurchase } from '@/api/records/purchase';
import { BottleState, NON_VINTAGE } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import type { FieldSerializer } from '../http/responseTypes';
import type { Viewer } from '../http/api';
import type { Bottle, Purchase, Wine } from '../store/records';
import { convert, exchangeRate } from './money';
import { bottlesOfPurchases, countStates, type OwnedBottle } from './ownedBottles';
import { LABEL_SIZE } from './pictures';
import { binSort } from './places';
import { bottleValue, drinkingWindow, OPEN_END, opinionOf, scoresOf } from './wineFacts';
import { categoryOf, familyOf, findWine, fold, sortForm, wineIdentity } from './wineIdentity';
import { proScores } from './wineRecord';

const ML_PER_SORT_SIZE = 62.5;
const ML_PER_UNIT: Record<string, number> = { ml: 1, L: 1000, oz: 29.57 };

/** Increases with the volume: 12 for 750ml. */
function sortSize(label: string) {
  const [, number, unit = ''] = /^([\d.]+)(\w+)$/.exec(label) ?? [];
  return Math.round((Number(number) * (ML_PER_UNIT[unit] ?? 1)) / ML_PER_SORT_SIZE);
}

/** As entered, not converted. The currency defaults to the member's. */
const costOf = ({ member }: Viewer, { BottleCost, BottleCostCurrency = member.CurrencyCode }: Purchase) => ({
  BottleCost,
  BottleCostCurrency,
});

const consumption = ({ BottleState: state, iConsumptionType, ...bottle }: Bottle) =>
  state === BottleState.CONSUMED
    ? {
        ...getConsumptionTypeForKey(iConsumptionType),
        ConsumptionDate: bottle.ConsumptionDate,
        ConsumptionNote: bottle.ConsumptionNote,
        ConsumptionRevenue: bottle.ConsumptionRevenue,
        ConsumptionRevenueCurrency: bottle.ConsumptionRevenueCurrency,
      }
    : {};

const bottleFields = (bottle: Bottle) => ({
  iBottle: bottle.iBottle,
  BottleState: bottle.BottleState,
  Location: bottle.Location,
  Bin: bottle.Bin,
  BinSort: binSort(bottle.Bin),
  BottleNote: bottle.BottleNote,
  DeliveryDate: bottle.DeliveryDate,
  Barcode: String(bottle.iBottle).padStart(10, '0'),
  ...consumption(bottle),
});

const purchaseFields = (viewer: Viewer, { iPurchase, iWine, iSize, ...purchase }: Purchase) => ({
  iPurchase,
  Size: getBottleSizeFromiSize(iSize).Size,
  StoreName: purchase.StoreName,
  PurchaseNote: purchase.PurchaseNote,
  PurchaseDate: purchase.PurchaseDate,
  Price: convert(purchase.BottleCost, purchase.BottleCostCurrency, viewer.member.CurrencyCode),
  Value: bottleValue(viewer, findWine(viewer.store, iWine), iSize),
  Currency: viewer.member.CurrencyCode,
});

export const bottleRecord = (viewer: Viewer, { bottle, purchase }: OwnedBottle): BottleResponse => ({
  ...bottleFields(bottle),
  ...purchaseFields(viewer, purchase),
  ...costOf(viewer, purchase),
  iInventory: bottle.iBottle,
  iWine: purchase.iWine,
  iSize: purchase.iSize,
});

const SPOKEN_WORDS: [word: string, isIn: RegExp][] = [
  ['Saint', /\b(saint|st)\b/],
  ['Santa', /\bsanta\b/],
  ['Mount', /\b(mount|mt)\b/],
  ['Chateau', /\bchateau\b/],
];

function keywords({ store }: Viewer, wine: Wine) {
  const {
    Wine: name,
    Producer,
    Varietal,
    Country,
    Region,
    SubRegion,
    Appellation,
    Color,
    Type,
  } = familyOf(store, wine);
  const vintage = wine.Vintage === NON_VINTAGE ? 'N.V.' : String(wine.Vintage);
  const text = decodeHtmlEntities(
    [name, Producer, Varietal, Country, Region, SubRegion, Appellation, vintage]
      .filter((part) => part !== undefined && part !== 'Unknown')
      .join(' '),
  );
  const folded = fold(text);
  const spoken = SPOKEN_WORDS.flatMap(([word, isIn]) => (isIn.test(folded) ? word : []));
  const color = Color === 'Rosé' ? 'Rose' : Color;
  return [text, ...spoken, color, Type === 'Sparkling' ? Type : ''].filter(Boolean).join(' ');
}

type RowOfBottle = ReturnType<typeof bottleFields>;
type RowOfPurchase = ReturnType<typeof purchaseFields> & Pick<WineBottleResponse, 'SortSize'>;

function wineFields(viewer: Viewer, wine: Wine): Omit<WineBottleResponse, keyof RowOfBottle | keyof RowOfPurchase> {
  const family = familyOf(viewer.store, wine);
  const { CScore, CNotes, PNotes, ownRatings } = scoresOf(viewer, wine.iWine);
  const [lowest, highest] = [Math.min(...ownRatings), Math.max(...ownRatings)];
  const window = drinkingWindow(viewer, wine);
  return {
    ...wineIdentity(viewer.store, wine),
    Category: categoryOf(family),
    SortWine: sortForm(family.Wine),
    Keywords: keywords(viewer, wine),
    ImageFileName: wine.labels[0]?.FileName ?? 'none',
    ImageWidth: LABEL_SIZE.width,
    ImageHeight: LABEL_SIZE.height,
    BeginConsume: window ? window.BeginConsume : OPEN_END,
    EndConsume: window?.EndConsume ?? OPEN_END,
    WindowSource: window?.WindowSource,
    CScore,
    CNotes,
    PNotes,
    PScore: ownRatings.length === 0 ? undefined : lowest === highest ? `${lowest}` : `${lowest}-${highest}`,
    LikeIt: opinionOf(viewer, wine.iWine).likeIt,
    UPCInfo: JSON.stringify(wine.upcCodes),
    ...Object.fromEntries(proScores(wine).map(({ Abbreviation, Score }) => [Abbreviation, Score])),
    ...Object.fromEntries(
      wine.publicationWindows.flatMap(({ key, BeginConsume, EndConsume }) => [
        [`${key}Begin`, BeginConsume],
        [`${key}End`, EndConsume],
      ]),
    ),
  };
}

function rowOfPurchase(viewer: Viewer, purchase: Purchase): RowOfPurchase & Partial<WineBottleResponse> {
  const fields = purchaseFields(viewer, purchase);
  const { BottleCost, BottleCostCurrency } = costOf(viewer, purchase);
  const SortSize = sortSize(fields.Size);
  return { ...fields, SortSize, NativePrice: BottleCost, NativePriceCurrency: BottleCostCurrency };
}

function memoize<Key, Result>(work: (key: Key) => Result) {
  const cache = new Map<Key, Result>();
  return (key: Key) => {
    const result = cache.get(key) ?? work(key);
    cache.set(key, result);
    return result;
  };
}

/** JSON without its closing brace, so that more fields can follow. */
const openRecord = (fields: object, form?: FieldSerializer) => `${JSON.stringify(fields, form).slice(0, -1)},`;

/**
 * The JSON of a `WineBottleResponse` list, in chunks. Thousands of bottles repeat the fields of their wines and
 * purchases, so these are serialized and encoded once.
 */
export function bottleRows(viewer: Viewer, bottles: OwnedBottle[], form?: FieldSerializer) {
  const ofWine = memoize((iWine: number) => openRecord(wineFields(viewer, findWine(viewer.store, iWine)), form));
  const ofPurchase = memoize((purchase: Purchase) =>
    Buffer.from(`,${ofWine(purchase.iWine)}${openRecord(rowOfPurchase(viewer, purchase), form).slice(1)}`),
  );
  const rows = bottles.flatMap(({ bottle, purchase }, index) => [
    ofPurchase(purchase).subarray(index === 0 ? 1 : 0),
    Buffer.from(JSON.stringify(bottleFields(bottle), form).slice(1)),
  ]);
  return [Buffer.from('['), ...rows, Buffer.from(']')];
}

export function purchaseRecord(viewer: Viewer, purchase: Purchase): WinePurchase {
  const { iUser, iSize, ...fields } = { ...purchase, ...costOf(viewer, purchase) };
  const owned = bottlesOfPurchases(viewer.store, [purchase]);
  const counts = countStates(owned);
  const Currency = viewer.member.CurrencyCode;
  const deliveries = owned.flatMap(({ bottle }) => bottle.DeliveryDate ?? []).sort();
  return {
    ...fields,
    Size: getBottleSizeFromiSize(iSize).Size,
    DeliveryDate: deliveries.at(-1),
    ConvertedBottleCost: convert(fields.BottleCost, fields.BottleCostCurrency, Currency),
    Currency,
    ExchangeRate: exchangeRate(fields.BottleCostCurrency, Currency),
    PurchaseQuantity: counts.all,
    Remaining: counts.all - counts.consumed,
    Pending: counts.pending,
    Bottles: owned.map((one) => bottleRecord(viewer, one)),
  };
}
