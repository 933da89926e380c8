import { BottleState, NON_VINTAGE } from '@/constants/bottles';
import { getConsumptionTypeDisplayForKey } from '@/constants/consumptionTypes';

import { addDays } from '../store/clock';
import type { ImportLine } from '../store/records';
import type { Store } from '../store/store';
import { HOLLIS } from './members';

export const RECEIPT_BATCH = '5f0c1f4e-7a52-4c1b-9d3e-1b7a60c2e101';
export const BULK_BATCH = '8a4de2b7-3f19-4e0a-8c66-52f1d90b7202';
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

export function addImports({ importBatches, importLines, clock }: Store) {
  const day = (offset: number) => addDays(clock.today(), offset);
  const batches = [
    { ImportBatchId: RECEIPT_BATCH, Source: 'BRISK', created: day(-1), lines: receiptLines(day) },
    { ImportBatchId: BULK_BATCH, Source: 'Bulk', created: day(-6), lines: spreadsheetLines(day) },
    {
      ImportBatchId: OLD_BATCH,
      created: day(-40),
      lines: [{ UserWine1: 'Rotwein, Geschenk von Anni', Vintage: NON_VINTAGE }],
    },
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
