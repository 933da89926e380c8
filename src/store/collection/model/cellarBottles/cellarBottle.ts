import type { WineBottleResponse } from '@/api/records/bottle';
import { type ProPublicationKey, ProPublicationKeys, type ProScoreKey, ProScoreKeys } from '@/constants/reviewSources';

/** Field of the service's row to field of the app's record. */
const FIELD_NAMES = {
  iBottle: 'iBottle',
  BottleState: 'bottleState',
  iWine: 'iWine',
  Type: 'type',
  Color: 'color',
  Category: 'category',
  iPurchase: 'iPurchase',
  ShortType: 'shortType',
  ConsumptionDate: 'consumptionDate',
  ConsumptionNote: 'consumptionNote',
  Vintage: 'vintage',
  Wine: 'wine',
  SortWine: 'sortWine',
  Locale: 'locale',
  Producer: 'producer',
  Varietal: 'varietal',
  MasterVarietal: 'masterVarietal',
  Designation: 'designation',
  Vineyard: 'vineyard',
  Country: 'country',
  Region: 'region',
  SubRegion: 'subRegion',
  Appellation: 'appellation',
  Keywords: 'keywords',
  ImageFileName: 'imageFileName',
  ImageWidth: 'imageWidth',
  ImageHeight: 'imageHeight',
  Barcode: 'barcode',
  WineBarcode: 'wineBarcode',
  Currency: 'currency',
  ExchangeRate: 'exchangeRate',
  Value: 'value',
  Price: 'price',
  NativePrice: 'nativePrice',
  NativePriceCurrency: 'nativePriceCurrency',
  MenuPrice: 'menuPrice',
  Size: 'size',
  SortSize: 'sortSize',
  StoreName: 'storeName',
  PurchaseDate: 'purchaseDate',
  DeliveryDate: 'deliveryDate',
  Location: 'location',
  BeginConsume: 'beginConsume',
  EndConsume: 'endConsume',
  WindowSource: 'windowSource',
  iConsumptionType: 'iConsumptionType',
  ConsumptionType: 'consumptionType',
  cLabels: 'cLabels',
  BarcodePrinted: 'barcodePrinted',
  BinSort: 'binSort',
  LikeVotes: 'likeVotes',
  LikePercent: 'likePercent',
  LikeIt: 'likeIt',
  PNotes: 'pNotes',
  PScore: 'pScore',
  CNotes: 'cNotes',
  CScore: 'cScore',
  Bin: 'bin',
  PurchaseNote: 'purchaseNote',
  BottleNote: 'bottleNote',
  UPCInfo: 'upcInfo',
} as const satisfies Partial<Record<keyof WineBottleResponse, string>>;

type FieldNames = typeof FIELD_NAMES;
type NamedFields = Pick<WineBottleResponse, keyof FieldNames>;
type ReviewFields = Pick<WineBottleResponse, ProScoreKey | `${ProPublicationKey}${'Begin' | 'End'}`>;

/** One bottle that the member owns, has owned or has on order, with what is known of its wine. */
export type CellarBottle = { [Field in keyof NamedFields as FieldNames[Field]]: NamedFields[Field] } & ReviewFields;

const reviewFields = [
  ...ProScoreKeys,
  ...ProPublicationKeys.map((key) => `${key}Begin` as const),
  ...ProPublicationKeys.map((key) => `${key}End` as const),
];

export const rowFields = [...Object.entries(FIELD_NAMES), ...reviewFields.map((field) => [field, field] as const)] as [
  from: keyof WineBottleResponse,
  to: keyof CellarBottle,
][];

/** All fields of a `CellarBottle`. */
export const CELLAR_BOTTLE_FIELDS = rowFields.map(([, to]) => to);

/** Renames and nothing else. Only texts, numbers and switches are values: null stands for a missing one. */
export function mapWineBottleReponseToCellarBottle(row: WineBottleResponse): CellarBottle {
  const bottle: Record<string, unknown> = {};
  for (const [from, to] of rowFields) {
    const value: unknown = row[from];
    if (value !== undefined && typeof value !== 'object') bottle[to] = value;
  }
  return bottle as CellarBottle;
}
