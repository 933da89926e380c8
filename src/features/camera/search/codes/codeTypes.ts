import type { CodeType } from '@/platform/camera/codeTypes';

/** Scanned by the ultra-wide camera. */
export const QVSupportedCodes: CodeType[] = ['ean-13', 'code-39', 'code-128', 'upc-e', 'qr', 'itf'];

export const STANDARD_CODE_TYPES: CodeType[] = ['code128', 'code39', 'itf14', 'qr', 'ean13', 'upc_a', 'itf'];

// The two cameras name the same types of codes differently.
export const DeviceCameraCodes = {
  CODE_39: 'code-39',
  CODE_128: 'code-128',
  UPC_E: 'upc-e',
  QR_CODE: 'qr',
  ITF: 'itf',
} as const;

export const StandardCameraCodes = {
  AZTEC: 'aztec',
  CODE39: 'code39',
  CODE128: 'code128',
  QR_CODE: 'qr',
  ITF14: 'itf14',
} as const;
