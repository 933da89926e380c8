import type { BottleResponse, WineBottleResponse } from '@/api/records/bottle';
import type { WinePurchase } from '@/api/records/purchase';
import { BottleState, NON_VINTAGE } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';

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

/** Rises with the volume: 12 for 750ml. */
function sortSize(label: string) {
  const [, number, unit = ''] = /^([\d.]+)(\w+)$/.exec(label) ?? [];
  return Math.round((Number(number) * (ML_PER_UNIT[unit] ?? 1)) / ML_PER_SORT_SIZE);
}

const barcode = (iBottle: number) => String(iBottle).padStart(10, '0');

/** What a bottle has only once it is consumed. */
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

const commonFields = ({ member }: Viewer, { bottle, purchase }: OwnedBottle) => ({
  iBottle: bottle.iBottle,
  iWine: purchase.iWine,
  iPurchase: purchase.iPurchase,
  BottleState: bottle.BottleState,
  Size: getBottleSizeFromiSize(purchase.iSize).Size,
  Location: bottle.Location,
  Bin: bottle.Bin,
  BinSort: binSort(bottle.Bin),
  StoreName: purchase.StoreName,
  BottleNote: bottle.BottleNote,
  PurchaseNote: purchase.PurchaseNote,
  PurchaseDate: purchase.PurchaseDate,
  DeliveryDate: bottle.DeliveryDate,
  Barcode: barcode(bottle.iBottle),
  Price: convert(purchase.BottleCost, purchase.BottleCostCurrency, member.CurrencyCode),
  Currency: member.CurrencyCode,
  ...consumption(bottle),
});

export function bottleRecord(viewer: Viewer, owned: OwnedBottle): BottleResponse {
  const { iSize, iWine, BottleCost, BottleCostCurrency } = owned.purchase;
  return {
    ...commonFields(viewer, owned),
    iInventory: owned.bottle.iBottle,
    iSize,
    Value: bottleValue(viewer, findWine(viewer.store, iWine), iSize),
    BottleCost,
    BottleCostCurrency,
  };
}

const SPOKEN_WORDS: [word: string, isIn: RegExp][] = [
  ['Saint', /\b(saint|st)\b/],
  ['Santa', /\bsanta\b/],
  ['Mount', /\b(mount|mt)\b/],
  ['Chateau', /\bchateau\b/],
];

function keywords(viewer: Viewer, wine: Wine) {
  const {
    Wine: name,
    Producer,
    Varietal,
    MasterVarietal,
    Country,
    Region,
    SubRegion,
    Appellation,
    Color,
    Type,
  } = familyOf(viewer.store, wine);
  const vintage = wine.Vintage === NON_VINTAGE ? 'N.V.' : String(wine.Vintage);
  const text = [name, Producer, Varietal, MasterVarietal, Country, Region, SubRegion, Appellation, vintage]
    .filter((part) => part !== undefined && part !== 'Unknown')
    .join(' ');
  const folded = fold(text);
  const spoken = SPOKEN_WORDS.flatMap(([word, isIn]) => (isIn.test(folded) ? word : []));
  const color = Color === 'Rosé' ? 'Rose' : Color;
  return [text, ...spoken, color, Type === 'Sparkling' ? Type : ''].filter(Boolean).join(' ');
}

type OwnField = 'iBottle' | 'iPurchase' | 'BottleState' | 'Size' | 'SortSize';
type OwnFields = Pick<WineBottleResponse, OwnField> & Partial<WineBottleResponse>;

/** What all bottle rows of a wine repeat. */
function wineFields(viewer: Viewer, wine: Wine): Omit<WineBottleResponse, OwnField> {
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

/** What a bottle row tells about the bottle alone. */
function ownFields(viewer: Viewer, wine: Wine, owned: OwnedBottle): OwnFields {
  const { iSize, BottleCost, BottleCostCurrency } = owned.purchase;
  const { iWine, ...common } = commonFields(viewer, owned);
  return {
    ...common,
    SortSize: sortSize(common.Size),
    Value: bottleValue(viewer, wine, iSize),
    NativePrice: BottleCost,
    NativePriceCurrency: BottleCostCurrency,
  };
}

/**
 * The JSON text of a `WineBottleResponse` list. Thousands of bottles repeat the fields of a few hundred wines, so each
 * wine is written out once.
 */
export function bottleRows(viewer: Viewer, bottles: OwnedBottle[]) {
  const wines = new Map<number, { wine: Wine; fields: string }>();
  const describe = (iWine: number) => {
    const wine = findWine(viewer.store, iWine);
    const described = { wine, fields: JSON.stringify(wineFields(viewer, wine)).slice(0, -1) };
    wines.set(iWine, described);
    return described;
  };
  const rows = bottles.map((owned) => {
    const { wine, fields } = wines.get(owned.purchase.iWine) ?? describe(owned.purchase.iWine);
    return `${fields},${JSON.stringify(ownFields(viewer, wine, owned)).slice(1)}`;
  });
  return `[${rows.join(',')}]`;
}

export function purchaseRecord(viewer: Viewer, purchase: Purchase): WinePurchase {
  const { iUser, iSize, ...given } = purchase;
  const owned = bottlesOfPurchases(viewer.store, [purchase]);
  const counts = countStates(owned);
  const Currency = viewer.member.CurrencyCode;
  const deliveries = owned.flatMap(({ bottle }) => bottle.DeliveryDate ?? []).sort();
  return {
    ...given,
    Size: getBottleSizeFromiSize(iSize).Size,
    DeliveryDate: deliveries.at(-1),
    ConvertedBottleCost: convert(purchase.BottleCost, purchase.BottleCostCurrency, Currency),
    Currency,
    ExchangeRate: exchangeRate(purchase.BottleCostCurrency ?? Currency, Currency),
    PurchaseQuantity: counts.all,
    Remaining: counts.all - counts.consumed,
    Pending: counts.pending,
    Bottles: owned.map((one) => bottleRecord(viewer, one)),
  };
}
