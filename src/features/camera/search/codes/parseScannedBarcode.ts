import { isServiceHost, PUBLIC_WEB_SITE } from '@/platform/webUrls';
import { LEADING_ZEROS, QV_WINE_BARCODE } from '@/utils/texts/textPatterns';

import { DeviceCameraCodes, StandardCameraCodes } from './codeTypes';

const URL_BOTTLE = `${PUBLIC_WEB_SITE}/b?`;
const URL_WINE = `${PUBLIC_WEB_SITE}/w?`;
const QR_BOTTLE = `URL:${URL_BOTTLE}`;
const QR_WINE = `URL:${URL_WINE}`;

/** The service's own codes, unless they are as long as a product code. */
const LINEAR_TYPES: string[] = [
  DeviceCameraCodes.CODE_39,
  DeviceCameraCodes.CODE_128,
  DeviceCameraCodes.UPC_E,
  StandardCameraCodes.CODE39,
  StandardCameraCodes.CODE128,
  'org.iso.Code39',
];
const BOTTLE_TYPES: string[] = [DeviceCameraCodes.ITF, StandardCameraCodes.ITF14, StandardCameraCodes.AZTEC];

/** Ids that are 0 or `NaN` don't count. The wine's id takes precedence. */
export type ScannedCodeResult = {
  wineId?: number;
  bottleId?: number;
  /** The text, if it is to be searched for as a product code. */
  searchQuery?: string;
  /** The code doesn't belong to the service. The other fields are absent then. */
  isExternalLink?: true;
};

const readId = (text: string) => (/^\s*\d*\s*$/.test(text) ? Number(text) : NaN);

const ofWine = (id: string): ScannedCodeResult => ({ wineId: readId(id), bottleId: 0 });
const ofBottle = (id: string): ScannedCodeResult => ({ wineId: NaN, bottleId: readId(id) });
const ofProduct = (text: string): ScannedCodeResult => ({ wineId: NaN, bottleId: 0, searchQuery: text });

const isOwnHost = (hostname: string) => isServiceHost(hostname) || PUBLIC_WEB_SITE.endsWith(`//${hostname}`);

/** Ignores other websites: many wine labels link to a page such as "/wine/48213" of their producer. */
function readLink(text: string) {
  try {
    // Some links begin with "URL:", others lack "https://".
    const { hostname, pathname, searchParams } = new URL(text.replace(/^(url:)?(https?:\/\/)?/, 'https://'));
    if (!isOwnHost(hostname)) return undefined;
    return { path: pathname, iWine: searchParams.get('iwine'), iBottle: searchParams.get('ibottle') };
  } catch {
    return undefined;
  }
}

const getLastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1);

function parseQrCode(text: string): ScannedCodeResult {
  const bottlePrefix = [QR_BOTTLE, URL_BOTTLE].find((prefix) => text.startsWith(prefix));
  if (bottlePrefix) return ofBottle(text.slice(bottlePrefix.length));
  const winePrefix = [QR_WINE, URL_WINE].find((prefix) => text.startsWith(prefix));
  if (winePrefix) return ofWine(text.slice(winePrefix.length));
  if (text.length >= 6 && text.length <= 10) return ofBottle(text);

  const link = readLink(text.toLowerCase());
  if (link?.iWine || link?.path.includes('wine')) return ofWine(link.iWine || getLastSegment(link.path));
  if (link?.iBottle || link?.path.includes('bottle')) return ofBottle(link.iBottle || getLastSegment(link.path));
  return { isExternalLink: true };
}

function parseLinearCode(text: string): ScannedCodeResult {
  if (text.length === 12 || text.length === 13) return ofProduct(text);
  return text.includes('_') ? ofWine(text.replace(QV_WINE_BARCODE, '')) : ofBottle(text.replace(LEADING_ZEROS, ''));
}

/** Returns what a code identifies. `codeType` is the scanning camera's name for the type of code. */
export function parseScannedBarcode(text: string, codeType: string): ScannedCodeResult {
  if (codeType === StandardCameraCodes.QR_CODE) return parseQrCode(text);
  if (LINEAR_TYPES.includes(codeType)) return parseLinearCode(text);
  return BOTTLE_TYPES.includes(codeType) ? ofBottle(text.replace(LEADING_ZEROS, '')) : ofProduct(text);
}
