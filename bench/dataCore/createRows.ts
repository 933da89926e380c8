import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import { BOTTLE_SIZES } from '@/constants/bottleSizes';
import { ProPublicationKeys, ProScoreKeys } from '@/constants/reviewSources';

/** Seeded: returns the same numbers in every run and engine. */
function createRandom(seed: number) {
  let state = seed;
  return (limit: number) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * limit);
  };
}

const SYLLABLES = ['mar', 'vel', 'cha', 'ro', 'len', 'sau', 'té', 'bri', 'mont', 'ga', 'pin', 'do', 'zel', 'ur', 'âne'];
const COUNTRIES = ['France', 'Italy', 'Spain', 'Germany', 'USA', 'Portugal', 'Austria', 'Australia'];
const TYPES = ['Red', 'White', 'Rosé', 'White - Sparkling', 'Red - Fortified'];
const GRAPES = ['Pinot Noir', 'Riesling', 'Merlot', 'Syrah', 'Chardonnay', 'Nebbiolo', 'Tempranillo'];

/**
 * Rows as the service sends them, with all fields. A wine has three bottles on average, most of them from one purchase
 * and in one place. A tenth are pending.
 */
export function createRows(count: number): WineBottleResponse[] {
  const random = createRandom(count);
  const pick = <Item>(list: readonly Item[]) => list[random(list.length)] as Item;
  const name = () => {
    const text = Array.from({ length: 2 + random(3) }, () => pick(SYLLABLES)).join('');
    return text.charAt(0).toUpperCase() + text.slice(1);
  };
  const day = () =>
    `20${10 + random(15)}-${String(1 + random(12)).padStart(2, '0')}-${String(1 + random(28)).padStart(2, '0')}`;
  const places = Array.from({ length: 300 }, () => ({ region: name(), subRegion: name(), country: pick(COUNTRIES) }));
  const stores = Array.from({ length: 40 }, name);
  const producers = Array.from({ length: 200 + count / 20 }, () => `${random(3) ? '' : 'Château '}${name()}`);

  const createWine = (iWine: number) => {
    const producer = pick(producers);
    const vintage = random(20) ? 1990 + random(34) : 1001;
    const { region, subRegion, country } = pick(places);
    const type = pick(TYPES);
    const grape = pick(GRAPES);
    const wine = `${producer} ${grape} ${name()}`;
    return {
      iWine,
      Type: type,
      Color: type.slice(0, 5),
      Category: 'Table',
      Vintage: vintage,
      Wine: wine,
      SortWine: wine.normalize('NFD').replace(/[\u0300-\u036f]/g, ''),
      Locale: `${country}, ${region}, ${subRegion}`,
      Producer: producer,
      Varietal: grape,
      MasterVarietal: grape,
      Designation: 'Reserve',
      Vineyard: 'Unknown',
      Country: country,
      Region: region,
      SubRegion: subRegion,
      Appellation: subRegion,
      Keywords: `${wine} ${country} ${region} ${subRegion} ${type} ${vintage}`,
      ImageFileName: `bottle-${iWine % 50}`,
      ImageWidth: 600,
      ImageHeight: 800,
      WineBarcode: `W${iWine}`,
      BeginConsume: vintage + 4,
      EndConsume: random(10) ? vintage + 20 : 9999,
      WindowSource: 'Community',
      cLabels: 3,
      LikeVotes: random(50),
      LikePercent: random(100),
      LikeIt: true,
      PNotes: 1,
      PScore: random(2) ? String(80 + random(20)) : '',
      CNotes: random(500),
      CScore: random(5) ? 80 + random(190) / 10 : 0,
      UPCInfo: JSON.stringify([{ UPCCode: String(700000000000 + iWine), Flagged: false }]),
      ...Object.fromEntries(ProScoreKeys.map((key) => [key, random(8) ? '' : 85 + random(15)])),
      ...Object.fromEntries(
        ProPublicationKeys.flatMap((key) => [
          [`${key}Begin`, vintage + 3],
          [`${key}End`, vintage + 15],
        ]),
      ),
    };
  };

  const createPurchase = (iPurchase: number) => {
    const size = random(10) ? BOTTLE_SIZES[0] : pick(BOTTLE_SIZES);
    const price = 8 + random(200);
    const bin = `${pick(['A', 'B', 'C'])}${random(60)}`;
    return {
      BottleState: random(10) ? BottleState.IN_MY_CELLAR : BottleState.PENDING,
      iPurchase,
      ShortType: '',
      ConsumptionDate: '',
      ConsumptionNote: '',
      Currency: 'USD',
      ExchangeRate: 1,
      Value: price + random(40),
      Price: price,
      NativePrice: price,
      NativePriceCurrency: 'USD',
      MenuPrice: 0,
      Size: size?.Size ?? '750ml',
      SortSize: 1000 - (size?.SortSize ?? 0),
      StoreName: pick(stores),
      PurchaseDate: day(),
      DeliveryDate: day(),
      Location: pick(['Cellar', 'Kitchen', 'Warehouse']),
      Bin: bin,
      BinSort: bin,
      iConsumptionType: 0,
      ConsumptionType: '',
      BarcodePrinted: false,
      PurchaseNote: '',
      BottleNote: '',
    };
  };

  const rows: WineBottleResponse[] = [];
  let wine = createWine(1);
  while (rows.length < count) {
    if (random(3)) wine = createWine(wine.iWine + 1);
    const purchase = createPurchase(rows.length);
    for (let bottles = 1 + random(3); bottles > 0 && rows.length < count; bottles--) {
      const iBottle = 100_000 + rows.length;
      const own = { iBottle, Barcode: String(iBottle).padStart(10, '0') };
      rows.push({ ...wine, ...purchase, ...own } as WineBottleResponse);
    }
  }
  return rows;
}
