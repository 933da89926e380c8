import { BarcodeDetector, prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

import { toRequestedType, toReaderTypes, type CodeType } from './codeTypes';

// By default the library loads this file from another host.
const { uri } = Asset.fromModule(reader);
const overrides = { locateFile: () => uri };

/** Doesn't use the native `BarcodeDetector`: browsers that have one differ in the formats they support. */
export async function readCodes(source: ImageBitmap, types: readonly CodeType[]) {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (error) {
    // The library caches the failure, but a retry may have a connection.
    purgeZXingModule();
    throw error;
  }
  const codes = await new BarcodeDetector({ formats: toReaderTypes('browser', types) }).detect(source);
  return codes.map(({ rawValue, format, boundingBox }) => ({
    text: rawValue,
    type: toRequestedType('browser', format, types),
    box: boundingBox,
  }));
}
