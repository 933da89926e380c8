import { BarcodeDetector, prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

import { toRequestedType, toReaderTypes, type CodeType } from './codeTypes';

// Its own default is a host elsewhere.
const { uri } = Asset.fromModule(reader);
const overrides = { locateFile: () => uri };

/** Browsers that read codes themselves differ in the kinds they know: all use this reader. */
export async function readCodes(source: ImageBitmap, types: readonly CodeType[]) {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (error) {
    // It would keep the failure, while the next try may have a connection.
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
