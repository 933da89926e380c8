import { PixelRatio } from 'react-native';

import { DEVICE_MODEL } from '@/platform/deviceInfo';

import {
  barodesInBoundingBoxUltraWideLens,
  getShouldUseUltraWideLens,
  isBarcodeInBoundingBoxStandardCamera,
} from './deviceCameras';
import { parseScannedBarcode } from './parseScannedBarcode';

jest.mock('@/platform/deviceInfo', () => ({ DEVICE_MODEL: {} }));

const wine = (wineId: number) => ({ wineId, bottleId: 0 });
const bottle = (bottleId: number) => ({ wineId: NaN, bottleId });
const product = (searchQuery: string) => ({ wineId: NaN, bottleId: 0, searchQuery });
const outside = { isExternalLink: true };

it.each([
  ['qr', 'URL:https://www.quorvel.com/b?00012345', bottle(12345)],
  ['qr', 'https://www.quorvel.com/b?12345', bottle(12345)],
  ['qr', 'URL:https://www.quorvel.com/w?4567', wine(4567)],
  ['qr', 'https://www.quorvel.com/w?4567', wine(4567)],
  ['qr', 'HTTPS://WWW.QUORVEL.COM/w?4567', outside],
  ['qr', '12345678', bottle(12345678)],
  ['qr', 'abcdefgh', bottle(NaN)],
  ['qr', 'https://www.quorvel.com/wine.asp?iWine=42', wine(42)],
  ['qr', 'URL:https://www.quorvel.com/x?iWine=42', wine(42)],
  ['qr', 'https://www.quorvel.com/bottle/wine/77', wine(77)],
  ['qr', 'https://www.quorvel.com/wine/merlot', wine(NaN)],
  ['qr', 'https://www.quorvel.com/bottle/78', bottle(78)],
  ['qr', 'https://www.quorvel.com/x?ibottle=79', bottle(79)],
  ['qr', 'https://elsewhere.example/wine/48213', outside],
  ['qr', 'https://elsewhere.example/x?iBottle=79', outside],
  ['qr', 'www.elsewhere.example/wine/48213', outside],
  ['qr', 'www.quorvel.com/wine/42', wine(42)],
  ['qr', 'Our winery thanks you', outside],
  ['qr', 'Table 4, next to the window', outside],
  ['qr', 'http://[broken', outside],
  ['code128', 'W1234_2', wine(1234)],
  ['code-128', 'W0001234_12', wine(1234)],
  ['code39', '0000012345', bottle(12345)],
  ['code-39', '0000000000', bottle(0)],
  ['org.iso.Code39', '123456789012', product('123456789012')],
  ['code128', 'W12345678_12', product('W12345678_12')],
  ['upc-e', '01234565', bottle(1234565)],
  ['itf14', '00123456', bottle(123456)],
  ['aztec', '0012345678901', bottle(12345678901)],
  ['ean13', '0012345678905', product('0012345678905')],
  ['upc_a', '012345678905', product('012345678905')],
])('reads the %s code %s', (codeType, text, expected) => {
  expect(parseScannedBarcode(text, codeType)).toEqual(expected);
});

const useModel = (id?: string, brand = 'Apple') => Object.assign(DEVICE_MODEL, { id, brand });

it.each([
  ['iPhone14,2', 'Apple', true, 'back', true],
  ['iPhone14,2', 'Apple', true, 'front', false],
  ['iPhone14,2', 'Apple', false, 'back', false],
  ['iPhone14,6', 'Apple', true, 'back', false],
  [undefined, 'Maker', true, 'back', false],
] as const)(
  'whether %s by %s uses the ultra-wide lens with barcode mode %s and the %s camera: %s',
  (id, brand, isBarcodeMode, facing, expected) => {
    useModel(id, brand);
    expect(getShouldUseUltraWideLens(isBarcodeMode, facing)).toBe(expected);
  },
);

const rectangularGuide = { y: 195, height: 130 };

it.each([
  [undefined, 'ean13', '1', 195, true],
  [undefined, 'ean13', '1', 325, true],
  [undefined, 'ean13', '1', 326, false],
  [undefined, 'ean13', '1', 194, false],
  [undefined, 'code39', '123456789', 200, false],
  ['iPhone10,1', 'ean13', '1', 900, true],
  ['iPhone10,1', 'code39', '12345678901', 200, false],
])('whether the model %s accepts the %s code %s at position %d: %s', (id, type, text, x, expected) => {
  useModel(id);
  const bounds = { origin: { x, y: 0 }, size: { width: 9, height: 9 } };
  expect(isBarcodeInBoundingBoxStandardCamera({ scanningResult: { text, type, bounds }, rectangularGuide })).toBe(
    expected,
  );
});

it.each([
  ['iPhone15,2', 3],
  ['iPhone17,1', 7.2],
])('scales the positions of codes from the ultra-wide lens of %s', (id, scale) => {
  useModel(id);
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const at = (x: number) => ({ text: String(x), type: 'qr', frame: { x: x * scale } });
  const kept = barodesInBoundingBoxUltraWideLens({ barcodes: [194, 325, 195, 326].map(at), rectangularGuide });
  expect(kept.map(({ text }) => text)).toEqual(['325', '195']);
  expect(barodesInBoundingBoxUltraWideLens({ rectangularGuide })).toEqual([]);
});
