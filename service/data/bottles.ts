import { BottleSizeKey, BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { CONSUMPTION_TYPES } from '@/constants/consumptionTypes';

import { addPurchase, type NewBottle } from '../changes/addPurchase';
import { addDays } from '../store/clock';
import type { Purchase } from '../store/records';
import type { Store } from '../store/store';
import { BRACKENFOLD, NUMBERED_WINES, FAMILY_WITH_ENTITIES, TIRAVEL } from './catalogue';
import { BRAMWELL, HOLLIS, MARLOW, MIRELDA, TEODORA, VESPER } from './members';
import { PEOPLE } from './people';
import { pick } from './pick';

const PENDING = { BottleState: BottleState.PENDING };
const IN_CELLAR = { BottleState: BottleState.IN_MY_CELLAR };
const FIRST_GENERATED_BOTTLE = 20001;
const BOTTLES = 334;

type NewPurchase = Omit<Purchase, 'iPurchase' | 'iUser' | 'iSize'> & { size?: keyof typeof BottleSizeKey };

const buy = (store: Store, iUser: number, { size = '750ml', ...purchase }: NewPurchase, contents: NewBottle[]) =>
  addPurchase(store, { ...purchase, iUser, iSize: BottleSizeKey[size] }, contents);

const drunkOn = (ConsumptionDate: string, bottle: NewBottle): NewBottle => ({
  ...bottle,
  BottleState: BottleState.CONSUMED,
  iConsumptionType: ConsumptionTypeKey.DRANK_FROM_CELLAR,
  ConsumptionDate,
});

/** Bottles 10001 to 10034: at least one of every kind that the screens distinguish. */
function addNamedBottles(store: Store) {
  const today = store.clock.today();
  const day = (offset: number) => addDays(today, offset);
  const add = (purchase: NewPurchase, contents: NewBottle[]) => buy(store, HOLLIS, purchase, contents);
  const cost = (BottleCost: number, BottleCostCurrency = 'USD') => ({ BottleCost, BottleCostCurrency });

  const delivered = { ...IN_CELLAR, DeliveryDate: day(-380) };
  add(
    {
      iWine: BRACKENFOLD,
      ...cost(85),
      PurchaseDate: day(-400),
      StoreName: 'Corkwell & Daughters',
      PurchaseNote: 'Order CW-2291',
    },
    [
      { ...delivered, Location: 'Cellar', Bin: 'A2' },
      { ...delivered, Location: 'Cellar', Bin: 'A2' },
      { ...delivered, Location: 'Cellar', Bin: 'B10' },
      { ...delivered, Location: 'Wine fridge', Bin: '2' },
      { ...delivered, Location: 'Cellar', BottleNote: 'Signed by the winemaker' },
      drunkOn(day(-30), { ...delivered, Location: 'Cellar', Bin: 'A2', ConsumptionNote: 'With the lamb.' }),
    ],
  );
  add(
    { iWine: BRACKENFOLD, size: '1.5L', ...cost(190, 'EUR'), PurchaseDate: day(-200), StoreName: 'The Lower Vault' },
    [
      { ...IN_CELLAR, DeliveryDate: day(-200), Location: 'Offsite storage' },
      { ...IN_CELLAR, DeliveryDate: day(-200), Location: 'Offsite storage', Bin: 'A1' },
    ],
  );
  const due = { ...PENDING, DeliveryDate: day(25) };
  add({ iWine: BRACKENFOLD, ...cost(92), PurchaseDate: day(-20), StoreName: 'Fernmarket Wines' }, [due, due, due]);
  add({ iWine: 122010, ...cost(140, 'GBP'), PurchaseDate: day(-90), StoreName: 'The Lower Vault' }, [
    { ...IN_CELLAR, DeliveryDate: day(-60), Location: 'Cellar', Bin: 'B2' },
    { ...PENDING, DeliveryDate: day(-5) },
  ]);
  add({ iWine: TIRAVEL, size: '375ml' }, [{ ...IN_CELLAR, Bin: 'B2' }]);

  const topShelf: [iWine: number, size: keyof typeof BottleSizeKey, price: number, currency?: string][] = [
    [142019, '500ml', 25],
    [152019, '1.0L', 60],
    [162016, '3.0L', 210],
    [171994, '750ml', 0],
    [182013, '12oz', 48, 'CHF'],
  ];
  for (const [iWine, size, price, currency] of topShelf) {
    add({ iWine, size, ...cost(price, currency), PurchaseDate: day(-700), StoreName: 'Fernmarket Wines' }, [
      { ...IN_CELLAR, DeliveryDate: day(-700), Location: 'Cellar', Bin: 'Top shelf' },
    ]);
  }
  add({ iWine: 192023, ...cost(18), PurchaseDate: day(-90), StoreName: 'Fernmarket Wines' }, [
    { ...IN_CELLAR, DeliveryDate: day(-90), Location: 'Wine fridge', Bin: '11' },
  ]);
  addEveryConsumption(store, day);
}

/** In the order of the consumption types. */
const CONSUMPTION_NOTES = [
  'With the last of the soup. Gone before everybody had sat down.',
  'For Odo’s sixtieth. He cried a little.',
  'At the Lamplighter, with the trout. They have four left.',
  'Swapped with Tobias for 140 euros and a jar of his pickles.',
  'Corked. The Lower Vault took it back without a word, bless them.',
  'A sip at Désirée’s, between two others. Would like a whole glass.',
  'The cat. Again.',
  'Smelled of wet cardboard. Too old to return, so down the sink it went.',
  'Not where it should be. I suspect the night of the long card game.',
  'Raffle for the school roof.',
  'My brother “thought it was the cooking wine”.',
  'Imke opened hers so that we could compare. Hers won.',
  'Half into the risotto, half into the cook.',
  'Blind tasting at Marge’s: came third of seven, and nobody guessed the grape.',
];

/** Bottles 10021 to 10034, one per consumption type. Those that were never in the cellar were bought that day. */
function addEveryConsumption(store: Store, day: (offset: number) => string) {
  const { RESTAURANT_PURCHASE, HAD_A_TASTE, DRANK_FROM_FRIENDS_CELLAR, SOLD_OR_TRADED } = ConsumptionTypeKey;
  const purchase = { iWine: 142020, BottleCost: 22, BottleCostCurrency: 'USD', PurchaseDate: day(-500) };
  const bottles = CONSUMPTION_TYPES.map(({ iConsumptionType }) => ({
    iBottle: 10020 + iConsumptionType,
    BottleState: BottleState.CONSUMED,
    DeliveryDate: day(-500),
    iConsumptionType,
    ConsumptionDate: day(-10 - 17 * (iConsumptionType - 1)),
    ConsumptionNote: CONSUMPTION_NOTES[iConsumptionType - 1],
    ...(iConsumptionType === SOLD_OR_TRADED && { ConsumptionRevenue: 140, ConsumptionRevenueCurrency: 'EUR' }),
  }));
  const stores = new Map<number, string>([
    [RESTAURANT_PURCHASE, 'Restaurant'],
    [HAD_A_TASTE, 'Tasted'],
    [DRANK_FROM_FRIENDS_CELLAR, 'Tasted'],
  ]);
  const fromCellar = bottles.filter(({ iConsumptionType }) => !stores.has(iConsumptionType));
  buy(store, HOLLIS, purchase, fromCellar);
  for (const bottle of bottles) {
    const StoreName = stores.get(bottle.iConsumptionType);
    const PurchaseDate = bottle.ConsumptionDate;
    if (StoreName) {
      buy(store, HOLLIS, { ...purchase, StoreName, PurchaseDate }, [{ ...bottle, DeliveryDate: PurchaseDate }]);
    }
  }
}

const PLACES = [
  { Location: 'Cellar', Bin: 'A1' },
  { Location: 'Cellar', Bin: 'A2' },
  { Location: 'Cellar', Bin: 'B2' },
  { Location: 'Cellar', Bin: 'B10' },
  { Location: 'Wine fridge', Bin: '2' },
  { Location: 'Wine fridge', Bin: '10' },
  { Location: 'Offsite storage' },
  { Location: 'Cellar' },
];
const STORES = ['The Lower Vault', 'Corkwell & Daughters', 'Fernmarket Wines', undefined];

/** Names that the member entered, with HTML entities. */
const NAMES_WITH_ENTITIES = { StoreName: 'L&#8217;Entrep&#244;t', Bin: '&#201;tag&#232;re 2' };

const twoDigits = (number: number) => String(number).padStart(2, '0');
const earlier = (one: string, other: string) => (one < other ? one : other);

/** Buys two of every three wines, and starts over until the member has the wanted number of bottles. */
function addGeneratedBottles(store: Store, total: number) {
  const today = store.clock.today();
  let iBottle = FIRST_GENERATED_BOTTLE;
  let owned = store.bottles.size;
  while (owned < total) {
    let consumed = 0;
    for (const [w, iWine] of NUMBERED_WINES.entries()) {
      const count = Math.min(1 + (w % 4), total - owned);
      if (w % 3 === 2 || count === 0) continue;
      const hasEntities = Math.floor(iWine / 10_000) === FAMILY_WITH_ENTITIES;
      const isPending = w % 10 === 0;
      const bought = `${(iWine % 10_000) + 3}-${twoDigits(1 + (w % 12))}-${twoDigits(1 + (w % 28))}`;
      const PurchaseDate = isPending ? addDays(today, -3 - w / 10) : earlier(bought, addDays(today, -400));
      const due = w % 40 === 0 ? undefined : addDays(today, 5 + w / 2);
      const DeliveryDate = isPending ? due : addDays(PurchaseDate, 12);
      const contents = Array.from({ length: count }, (_, b): NewBottle => {
        if (isPending) return { iBottle: iBottle++, ...PENDING, DeliveryDate };
        const bottle = {
          ...{ iBottle: iBottle++, ...IN_CELLAR, DeliveryDate, ...pick(PLACES, w + b) },
          ...(hasEntities && { Bin: NAMES_WITH_ENTITIES.Bin }),
        };
        return (w + b) % 6 === 0 ? drunkOn(addDays(today, -4 - 7 * consumed++), bottle) : bottle;
      });
      const purchase = {
        iWine,
        BottleCost: 14 + ((5 * w) % 45),
        BottleCostCurrency: w % 8 === 3 ? 'EUR' : 'USD',
        PurchaseDate,
        StoreName: hasEntities ? NAMES_WITH_ENTITIES.StoreName : pick(STORES, w),
      };
      buy(store, HOLLIS, purchase, contents);
      owned += count;
    }
  }
}

type Cellar = {
  iUser: number;
  /** Index of the first one in `NUMBERED_WINES`, and how many. */
  wines: [first: number, count: number];
  /** Bottles bought of the k-th wine. */
  each?: (k: number) => number;
  /** Days between two purchases, and since the latest. */
  pace?: number;
  since?: number;
  hasAllStates?: boolean;
};

const OTHERS: Cellar[] = [
  { iUser: MIRELDA, wines: [0, 120], hasAllStates: true },
  { iUser: 103, wines: [0, 20] },
  { iUser: 104, wines: [0, 12] },
  { iUser: VESPER, wines: [60, 75], each: (k) => 1 + (k % 3), hasAllStates: true },
  { iUser: MARLOW, wines: [30, 70], each: (k) => 1 + (k % 4), hasAllStates: true },
  { iUser: TEODORA, wines: [0, 150], each: () => 2 },
  { iUser: BRAMWELL, wines: [90, 40], hasAllStates: true },
  ...PEOPLE.map(({ iUser }, index) => ({
    iUser,
    wines: [(11 * index) % 140, (7 * index) % 31] satisfies Cellar['wines'],
    each: (k: number) => [1, 3, 1, 6, 2][(index + k) % 5] ?? 1,
    pace: 9,
    since: (4 * index) % 9,
    hasAllStates: index % 2 === 0,
  })),
];

function addOthersBottles(store: Store) {
  const today = store.clock.today();
  for (const { iUser, wines, each = () => 1, pace = 4, since = 0, hasAllStates } of OTHERS) {
    const [first, count] = wines;
    for (const [k, iWine] of NUMBERED_WINES.slice(first, first + count).entries()) {
      const PurchaseDate = addDays(today, -since - pace * k);
      const inCellar = { ...IN_CELLAR, DeliveryDate: PurchaseDate, Location: 'Cellar' };
      const drunk = drunkOn(addDays(PurchaseDate, 1), inCellar);
      const coming = { ...PENDING, DeliveryDate: addDays(today, 10) };
      const bottle = !hasAllStates ? inCellar : k % 3 === 1 ? drunk : k % 10 === 0 ? coming : inCellar;
      const purchase = { iWine, BottleCost: 20 + k, BottleCostCurrency: 'USD', PurchaseDate };
      buy(store, iUser, purchase, Array<NewBottle>(each(k)).fill(bottle));
    }
  }
  // Everybody has or had some of the wine that they all write about.
  for (const [index, { iUser }] of PEOPLE.entries()) {
    const PurchaseDate = addDays(today, -300 - 5 * index);
    const bottle = { ...IN_CELLAR, DeliveryDate: PurchaseDate, Location: 'Cellar' };
    const drunk = drunkOn(addDays(today, -20 - 6 * index), bottle);
    const size = index % 3 === 1 ? '1.5L' : '750ml';
    buy(store, iUser, { iWine: BRACKENFOLD, size, PurchaseDate }, index % 2 === 0 ? [bottle, drunk] : [bottle]);
  }
}

function addOpinions({ memberWines, clock }: Store) {
  const year = clock.year();
  const opinions = [
    {
      iWine: BRACKENFOLD,
      likeIt: true,
      privateNote: 'Keep three for Imke’s wedding &#55356;&#57207; and ask the merchant about magnums.',
      BeginConsume: 2024,
      EndConsume: 2040,
      values: [
        { iSize: BottleSizeKey['750ml'], amount: 120, currency: 'USD' },
        { iSize: BottleSizeKey['1.5L'], amount: 260, currency: 'USD' },
      ],
    },
    { iWine: 142019, privateNote: 'Better with the window open.' },
    { iWine: 152019, likeIt: false },
    { iWine: 182013, BeginConsume: 2027, EndConsume: 9999 },
    { iWine: pick(NUMBERED_WINES, 1), EndConsume: year + 1 },
    { iWine: pick(NUMBERED_WINES, 3), BeginConsume: year, EndConsume: year },
    { iWine: pick(NUMBERED_WINES, 4), BeginConsume: year - 2 },
  ];
  for (const opinion of opinions) memberWines.put({ iUser: HOLLIS, values: [], ...opinion });
}

export function addBottles(store: Store, total = BOTTLES) {
  addNamedBottles(store);
  addGeneratedBottles(store, total);
  addOthersBottles(store);
  addOpinions(store);
}
