import { BottleState, NON_VINTAGE } from '@/constants/bottles';
import { getConsumptionTypeDisplayForKey } from '@/constants/consumptionTypes';

import { familyOf, findWine } from '../responses/wineIdentity';
import { addDays } from '../store/clock';
import type { ImportLine } from '../store/records';
import type { Store } from '../store/store';
import { BRACKENFOLD, NUMBERED_WINES, TIRAVEL } from './catalogue';
import { HOLLIS } from './members';
import { pick } from './pick';

export const RECEIPT_BATCH = '5f0c1f4e-7a52-4c1b-9d3e-1b7a60c2e101';
export const BULK_BATCH = '8a4de2b7-3f19-4e0a-8c66-52f1d90b7202';
export const LONG_BATCH = '2d7b50c9-64ae-4b83-9f12-7e05d3a8c404';
const OLD_BATCH = 'c3b9a6d0-1e48-4f7c-a215-90ce47d1f303';

type NewLine = Pick<ImportLine, 'UserWine1' | 'Vintage'> & Partial<ImportLine>;

const receiptLines = (day: (offset: number) => string): NewLine[] => {
  const bought = { Store: 'Corkwell & Daughters', PurchaseDate: day(-2) };
  return [
    {
      ...bought,
      iWine: 112016,
      Vintage: 2016,
      UserWine1: 'Brackenfold Est Pauillac 2016',
      Quantity: 3,
      PremapScore: 100,
      PremapTopWine: 'Brackenfold Estate',
      DeliveryDate: day(-1),
      BottleCost: 78,
      BottleCostCurrency: 'USD',
      Location: 'Cellar',
      Bin: 'A1',
    },
    {
      ...bought,
      iWine: 142021,
      Vintage: 2021,
      UserWine1: 'OSTERMARK LINDENHANG KAB 21',
      PremapScore: 64,
      PremapTopWine: 'Lindenhang Riesling Kabinett',
    },
    {
      ...bought,
      iWine: 131001,
      Vintage: NON_VINTAGE,
      UserWine1: 'Tiravel brut res.',
      Quantity: 2,
      Reviewed: true,
      BottleState: BottleState.PENDING,
      DeliveryDate: day(12),
      BottleCost: 41.5,
      BottleCostCurrency: 'USD',
    },
    { ...bought, Vintage: NON_VINTAGE, UserWine1: 'old port, no label' },
    {
      ...bought,
      Vintage: 2017,
      UserWine1: 'PELLAM ROE CAB 17',
      PremapScore: 38,
      PremapTopWine: 'Roe Hill Cabernet Sauvignon',
    },
  ];
};

const spreadsheetLines = (day: (offset: number) => string): NewLine[] => [
  {
    iWine: 152021,
    Vintage: 2021,
    UserWine1: 'Dunmere Vale Chardonnay',
    Quantity: 12,
    PremapScore: 97,
    PurchaseDate: day(-60),
    DeliveryDate: day(-50),
    BottleCost: 34,
    BottleCostCurrency: 'USD',
    Location: 'none',
  },
  {
    iWine: 162016,
    Vintage: 2016,
    UserWine1: 'Poggio Marzenne Chianti Cl. Riserva',
    PremapScore: 91,
    BottleState: BottleState.CONSUMED,
    PurchaseDate: day(-300),
    DeliveryDate: day(-290),
    ConsumptionType: getConsumptionTypeDisplayForKey(2),
    ConsumptionDate: day(-20),
    ConsumptionNote: 'For Tern’s new kitchen.',
  },
];

/** Abbreviated as on a receipt: "LOWENFELL RIES 12". */
function toReceiptText(store: Store, iWine: number) {
  const wine = findWine(store, iWine);
  const [first = '', ...others] = familyOf(store, wine).Wine.toUpperCase().split(' ');
  return [first, ...others.map((word) => word.slice(0, 4)), String(wine.Vintage).slice(-2)].join(' ');
}

const withoutWine = {
  hasIdOnly: true,
  PremapTopWine: undefined,
  BottleCostCurrency: undefined,
  DeliveryDate: undefined,
};

/** Overrides by index, for lines with little more than the printed text. */
const SPARSE_LINES: Record<number, Partial<ImportLine>> = {
  4: { ...withoutWine, Store: undefined },
  9: { ...withoutWine, BottleCost: undefined },
  14: { ...withoutWine, Store: undefined, PurchaseDate: undefined, BottleCost: undefined },
};

/** Thirty lines of an auction receipt. Three have no recognized wine, and a few lack most fields. */
function saleLines(store: Store, day: (offset: number) => string): NewLine[] {
  const bought = { Store: 'Lindgate Auctions', PurchaseDate: day(-9), DeliveryDate: day(-4) };
  const inEuros = { ...bought, BottleCostCurrency: 'EUR' };
  const plain = Array.from({ length: 21 }, (_, index): NewLine => {
    const iWine = pick(NUMBERED_WINES, 7 * index + 1);
    return {
      ...bought,
      iWine,
      Vintage: iWine % 10_000,
      UserWine1: toReceiptText(store, iWine),
      Quantity: pick([1, 2, 1, 6, 3], index),
      PremapScore: 100 - ((17 * index) % 60),
      PremapTopWine: familyOf(store, findWine(store, iWine)).Wine,
      BottleCost: 16 + ((9 * index) % 70),
      BottleCostCurrency: 'USD',
      ...SPARSE_LINES[index],
    };
  });
  const withoutPicture = pick(NUMBERED_WINES, 11);
  return [
    {
      ...inEuros,
      iWine: BRACKENFOLD,
      Vintage: 2015,
      UserWine1: 'BRACKENFOLD EST 15 MAG',
      Quantity: 2,
      BottleSize: '1.5L',
      BottleCost: 172.5,
      PremapScore: 96,
      PremapTopWine: 'Brackenfold Estate',
      PurchaseNote: 'Lot 118, with the wooden case',
      BottleNote: 'For Imke’s wedding, hands off',
      Location: 'Offsite storage',
      Bin: 'A1',
    },
    {
      ...inEuros,
      iWine: 122012,
      Vintage: 2012,
      UserWine1: 'CH CORBINELLE 12 MAG',
      BottleSize: '1.5L',
      BottleCost: 98,
      PremapScore: 88,
      PremapTopWine: 'Château Corbinelle',
    },
    {
      ...inEuros,
      iWine: TIRAVEL,
      Vintage: NON_VINTAGE,
      UserWine1: 'TIRAVEL BRUT RES NV HALF',
      Quantity: 12,
      BottleSize: '375ml',
      BottleCost: 19.9,
      PremapScore: 79,
      PremapTopWine: 'Maison Tiravel Brut Réserve',
      PurchaseNote: 'Half bottles for the porch',
    },
    {
      ...bought,
      iWine: withoutPicture,
      Vintage: withoutPicture % 10_000,
      UserWine1: toReceiptText(store, withoutPicture),
      Reviewed: true,
      BottleNote: 'Label torn in the lower left corner',
    },
    {
      ...bought,
      iWine: 292020,
      Vintage: 2020,
      UserWine1: 'BLANKWATER 20',
      PremapScore: 41,
      PremapTopWine: 'Blankwater',
    },
    {
      ...bought,
      iWine: 172011,
      Vintage: 2011,
      UserWine1: 'REBELIM VINT PORT 11',
      Quantity: 3,
      BottleState: BottleState.PENDING,
      DeliveryDate: undefined,
      BottleCost: 64,
      BottleCostCurrency: 'GBP',
      PremapScore: 93,
      PremapTopWine: 'Quinta do Rebelim Vintage Port',
    },
    ...plain,
    {
      ...bought,
      Vintage: 2014,
      UserWine1: 'MIXED LOT 6 BT RED',
      Quantity: 6,
      BottleCost: 45,
      BottleCostCurrency: 'USD',
    },
    { ...bought, Vintage: NON_VINTAGE, UserWine1: 'BUYERS PREMIUM 12%', BottleCost: 88.4, BottleCostCurrency: 'USD' },
    {
      ...bought,
      Vintage: 2018,
      UserWine1: 'HXWTR RIES 18',
      Quantity: 2,
      PremapScore: 27,
      PremapTopWine: 'Hexwater Riesling',
    },
  ];
}

export function addImports(store: Store) {
  const { importBatches, importLines, clock } = store;
  const day = (offset: number) => addDays(clock.today(), offset);
  const batches = [
    { ImportBatchId: RECEIPT_BATCH, Source: 'BRISK', created: day(-1), lines: receiptLines(day) },
    { ImportBatchId: BULK_BATCH, Source: 'Bulk', created: day(-6), lines: spreadsheetLines(day) },
    {
      ImportBatchId: OLD_BATCH,
      created: day(-40),
      lines: [{ UserWine1: 'Rotwein, Geschenk von Anni', Vintage: NON_VINTAGE }],
    },
    { ImportBatchId: LONG_BATCH, Source: 'BRISK', created: day(-3), lines: saleLines(store, day) },
  ];
  for (const { ImportBatchId, Source, created, lines } of batches) {
    importBatches.put({ ImportBatchId, Source, CreatedDate: `${created}T08:50:35.347`, iUser: HOLLIS });
    for (const line of lines) {
      importLines.put({
        iBulkImport: importLines.nextKey(),
        iUser: HOLLIS,
        ImportBatchId,
        Imported: false,
        Reviewed: false,
        BottleState: BottleState.IN_MY_CELLAR,
        Quantity: 1,
        BottleSize: '750ml',
        MappedBottles: 0,
        PremapEngine: 'legacy',
        ...line,
      });
    }
  }
}
