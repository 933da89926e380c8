import { encodePng } from './png';
import type { Shape } from './shapes';

/** "#rrggbb", or two for a gradient from the top of the shape to its bottom. */
type Colour = string | readonly [top: string, bottom: string];

/** Shapes use the units of the design, which `scale` converts to pixels. */
export type Canvas = {
  width: number;
  height: number;
  fill(shape: Shape, colour: Colour, opacity?: number): void;
  toPng(): Buffer;
};

type Edge = { top: number; bottom: number; x: number; slope: number; direction: number };

/** Scan lines per row of pixels, for antialiasing. */
const LINES = 4;

const channels = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));

function edgesOf(shape: Shape, scale: number): Edge[] {
  return shape.flatMap((outline) =>
    outline.flatMap(([x0, y0], index) => {
      const [x1, y1] = outline[(index + 1) % outline.length] ?? [x0, y0];
      if (y0 === y1) return [];
      const slope = (x1 - x0) / (y1 - y0);
      const isDown = y0 < y1;
      return {
        top: Math.min(y0, y1) * scale,
        bottom: Math.max(y0, y1) * scale,
        x: (isDown ? x0 : x1) * scale,
        slope,
        direction: isDown ? 1 : -1,
      };
    }),
  );
}

function coverSpan(cover: Float32Array, from: number, to: number) {
  const end = Math.min(to, cover.length);
  for (let x = Math.max(0, Math.floor(from)); x < end; x++) {
    cover[x] = (cover[x] ?? 0) + (Math.min(end, x + 1) - Math.max(from, x)) / LINES;
  }
}

/** Computes how much of each pixel in the row the shape covers, from 0 to 1. */
function coverRow(edges: Edge[], row: number, cover: Float32Array) {
  cover.fill(0);
  for (let line = 0; line < LINES; line++) {
    const y = row + (line + 0.5) / LINES;
    const crossings = edges
      .filter(({ top, bottom }) => top <= y && y < bottom)
      .map(({ top, x, slope, direction }) => ({ x: x + (y - top) * slope, direction }))
      .sort((one, other) => one.x - other.x);
    let depth = 0;
    let start = 0;
    for (const { x, direction } of crossings) {
      if (depth === 0) start = x;
      depth += direction;
      if (depth === 0) coverSpan(cover, start, x);
    }
  }
}

export function createCanvas(width: number, height: number, scale = 1): Canvas {
  const columns = Math.round(width * scale);
  const rows = Math.round(height * scale);
  const pixels = new Uint8Array(columns * rows * 3);
  const cover = new Float32Array(columns);

  return {
    width,
    height,
    fill(shape, colour, opacity = 1) {
      const edges = edgesOf(shape, scale);
      const top = Math.min(...edges.map((edge) => edge.top));
      const bottom = Math.max(...edges.map((edge) => edge.bottom));
      const [first, last] = (typeof colour === 'string' ? [colour, colour] : colour).map(channels);
      for (let row = Math.max(0, Math.floor(top)); row < Math.min(rows, bottom); row++) {
        coverRow(edges, row, cover);
        const way = Math.min(1, Math.max(0, (row - top) / (bottom - top)));
        const paint = first!.map((channel, index) => channel + (last![index]! - channel) * way);
        for (let column = 0; column < columns; column++) {
          const share = Math.min(1, cover[column]!) * opacity;
          if (share === 0) continue;
          const at = (row * columns + column) * 3;
          for (let index = 0; index < 3; index++) {
            pixels[at + index] = Math.round(pixels[at + index]! * (1 - share) + paint[index]! * share);
          }
        }
      }
    },
    toPng: () => encodePng(columns, rows, pixels),
  };
}
