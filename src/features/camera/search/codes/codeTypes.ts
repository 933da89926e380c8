import type { CodeType } from '@/platform/camera/codeTypes';

/** What the ultra-wide camera looks for. */
export const QVSupportedCodes: CodeType[] = ['ean-13', 'code-39', 'code-128', 'upc-e', 'qr', 'itf'];

export const STANDARD_CODE_TYPES: CodeType[] = ['code128', 'code39', 'itf14', 'qr', 'ean13', 'upc_a', 'itf'];

// Each camera has words of its own for the same kind of code.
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
