import { BottleSizeKey, type BottleSizeLabel } from './bottles';

export type BottleSizeInfo = {
  Size: BottleSizeLabel;
  iSize: BottleSizeKey;
  /** Higher comes first. Not the `SortSize` of the service's bottle rows, which rises with the volume. */
  SortSize: number;
};

const size = (label: BottleSizeLabel, SortSize: number): BottleSizeInfo => ({
  Size: label,
  iSize: BottleSizeKey[label],
  SortSize,
});

/** In the order of the drop-down: common sizes first, then by volume, then ounces. */
export const BOTTLE_SIZES: readonly BottleSizeInfo[] = [
  size('750ml', 1000),
  size('1.5L', 900),
  size('375ml', 800),
  size('500ml', 700),
  size('50ml', 600),
  size('100ml', 590),
  size('187ml', 580),
  size('200ml', 570),
  size('250ml', 560),
  size('275ml', 550),
  size('300ml', 540),
  size('330ml', 530),
  size('350ml', 520),
  size('550ml', 510),
  size('620ml', 500),
  size('650ml', 490),
  size('700ml', 480),
  size('720ml', 470),
  size('1.0L', 450),
  size('1.125L', 440),
  size('1.4L', 430),
  size('1.75L', 420),
  size('1.88L', 410),
  size('2.0L', 400),
  size('2.25L', 390),
  size('2.5L', 380),
  size('3.0L', 370),
  size('3.78L', 360),
  size('4.0L', 350),
  size('4.5L', 340),
  size('5.0L', 330),
  size('6.0L', 320),
  size('9.0L', 310),
  size('12.0L', 300),
  size('15.0L', 290),
  size('16.0L', 280),
  size('18.0L', 270),
  size('27.0L', 260),
  size('30.0L', 250),
  size('6oz', 100),
  size('12oz', 50),
  size('16oz', 25),
];

/** Fallback for unknown sizes. Its `SortSize` is that of 750ml in the service's bottle rows. */
export const DEFAULT_SIZE: BottleSizeInfo = { Size: '750ml', iSize: BottleSizeKey['750ml'], SortSize: 12 };

export const BOTTLE_SIZE_ORDER: readonly BottleSizeLabel[] = [
  '50ml',
  '100ml',
  '6oz',
  '187ml',
  '200ml',
  '250ml',
  '275ml',
  '300ml',
  '330ml',
  '350ml',
  '12oz',
  '375ml',
  '16oz',
  '500ml',
  '550ml',
  '620ml',
  '650ml',
  '700ml',
  '720ml',
  '750ml',
  '1.0L',
  '1.125L',
  '1.4L',
  '1.5L',
  '1.75L',
  '1.88L',
  '2.0L',
  '2.25L',
  '2.5L',
  '3.0L',
  '3.78L',
  '4.0L',
  '4.5L',
  '5.0L',
  '6.0L',
  '9.0L',
  '12.0L',
  '15.0L',
  '16.0L',
  '18.0L',
  '27.0L',
  '30.0L',
];

const byLabel = new Map<string | undefined, BottleSizeInfo>(BOTTLE_SIZES.map((row) => [row.Size, row]));
const byCode = new Map<number | undefined, BottleSizeInfo>(BOTTLE_SIZES.map((row) => [row.iSize, row]));

export const getBottleSizeFromSize = (label?: string) => byLabel.get(label) ?? DEFAULT_SIZE;
export const getBottleSizeFromiSize = (iSize?: number) => byCode.get(iSize) ?? DEFAULT_SIZE;
