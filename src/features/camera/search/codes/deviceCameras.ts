import { PixelRatio } from 'react-native';

import type { ScannedCode } from '@/platform/camera/types';
import { DEVICE_MODEL } from '@/platform/deviceInfo';

import type { RectangularGuide } from '../../frame/guide/getRectangularGuide';
import type { Facing } from '../../frame/StandardCamera';
import { StandardCameraCodes } from './codeTypes';

/** Their main lens can't focus at the short distance needed to scan a code. */
const ultraWideLensDevices = [
  'iPhone14,2',
  'iPhone14,3',
  'iPhone15,2',
  'iPhone15,3',
  'iPhone16,1',
  'iPhone16,2',
  'iPhone17,3',
  'iPhone17,4',
  'iPhone17,1',
  'iPhone17,2',
];
/** The image of their ultra-wide lens is larger than the pixel ratio suggests. */
const fixedFrameScaleDevices = ['iPhone17,1', 'iPhone17,2'];
const FIXED_FRAME_SCALE = 7.2;
/** Their camera doesn't reliably report where a code is. */
const excludeDevicesForcedToRectangularGuide = ['iPhone10,1', 'iPhone10,4', 'iPhone12,8', 'iPhone14,6'];

/** The service's own Code 39 codes have ten characters: any other length was misread. */
const CODE_39_LENGTH = 10;

const isOneOf = (models: string[]) => models.includes(DEVICE_MODEL.id ?? '');

export const getShouldUseUltraWideLens = (isBarcodeMode: boolean, facing: Facing) =>
  facing !== 'front' && isBarcodeMode && DEVICE_MODEL.brand === 'Apple' && isOneOf(ultraWideLensDevices);

/** From points on the screen to pixels in the image of the ultra-wide lens. */
export const getFrameScale = () => (isOneOf(fixedFrameScaleDevices) ? FIXED_FRAME_SCALE : PixelRatio.get());

type Guide = Pick<RectangularGuide, 'y' | 'height'>;

/** The cameras' images are rotated: x is the vertical position on the screen. */
const isWithin = ({ y, height }: Guide, x = 0) => y <= x && x <= y + height;

/** A code detected by the ultra-wide camera, with its position in the camera's image. */
export type FramedCode = { text: string; type: string; frame?: { x: number } };

type FramedCodes = { barcodes?: FramedCode[]; rectangularGuide: Guide };

export const barodesInBoundingBoxUltraWideLens = ({ barcodes = [], rectangularGuide }: FramedCodes) =>
  barcodes.filter(({ frame }) => isWithin(rectangularGuide, (frame?.x ?? 0) / getFrameScale()));

type Detection = {
  scanningResult: Pick<ScannedCode, 'text' | 'type'> & Partial<Pick<ScannedCode, 'bounds'>>;
  rectangularGuide: Guide;
};

export function isBarcodeInBoundingBoxStandardCamera({ scanningResult, rectangularGuide }: Detection) {
  const { text, type, bounds } = scanningResult;
  if (type === StandardCameraCodes.CODE39 && text.length !== CODE_39_LENGTH) return false;
  return isOneOf(excludeDevicesForcedToRectangularGuide) || isWithin(rectangularGuide, bounds?.origin.x);
}
