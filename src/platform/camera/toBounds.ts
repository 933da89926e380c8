import type { ScannedCode } from './types';

type Box = { x: number; y: number; width: number; height: number };

/** Swaps the axes of a box in the view, see `ScannedCode`. Some barcode scanners report no box, or an empty one. */
export const toBounds = (box: Box | undefined, viewHeight: number): ScannedCode['bounds'] =>
  box?.width
    ? { origin: { x: box.y, y: box.x }, size: { width: box.height, height: box.width } }
    : { origin: { x: viewHeight / 2, y: 0 }, size: { width: 0, height: 0 } };
