import { readFileSync } from 'node:fs';

import type { Point, Shape } from './shapes';

/** Draws a word in capitals; `size` is the height of an em. */
export type Typeface = {
  widthOf(text: string, size: number, spacing?: number): number;
  outline(text: string, x: number, baseline: number, size: number, spacing?: number): Shape;
};

type Glyph = { advance: number; outlines: Point[][] };

type CurvePoint = { x: number; y: number; isOnCurve: boolean };

const middle = (one: CurvePoint, other: CurvePoint): CurvePoint => ({
  x: (one.x + other.x) / 2,
  y: (one.y + other.y) / 2,
  isOnCurve: true,
});

/** Between two points off the curve lies an unwritten one on it. */
function flatten(points: CurvePoint[]): Point[] {
  const complete = points.flatMap((point, index) => {
    const next = points[(index + 1) % points.length]!;
    return point.isOnCurve || next.isOnCurve ? [point] : [point, middle(point, next)];
  });
  return complete.flatMap((point, index): Point[] => {
    if (point.isOnCurve) return [[point.x, point.y]];
    const from = complete.at(index - 1)!;
    const to = complete[(index + 1) % complete.length]!;
    return [0.25, 0.5, 0.75].map((t) => {
      const along = (axis: 'x' | 'y') => (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * point[axis] + t ** 2 * to[axis];
      return [along('x'), along('y')];
    });
  });
}

/** Reads what a TrueType file says about single letters; letters composed of others, as with accents, are left out. */
export function readTypeface(path: string): Typeface {
  const file = readFileSync(path);
  const word = (at: number) => file.readUInt16BE(at);
  const signed = (at: number) => file.readInt16BE(at);

  const tables = new Map<string, number>();
  for (let entry = 12; entry < 12 + 16 * word(4); entry += 16) {
    tables.set(file.toString('latin1', entry, entry + 4), file.readUInt32BE(entry + 8));
  }
  const table = (name: string) => {
    const at = tables.get(name);
    if (at === undefined) throw new Error(`${path} has no table "${name}".`);
    return at;
  };
  const head = table('head');
  const places = table('loca');
  const shapes = table('glyf');
  const metrics = table('hmtx');
  const unitsPerEm = word(head + 18);
  const hasLongPlaces = word(head + 50) === 1;
  const lastMetric = word(table('hhea') + 34) - 1;

  /** Letters lie in ranges: four lists of the same length, of their ends, starts, offsets and places. */
  const letters = table('cmap');
  const subtables = Array.from({ length: word(letters + 2) }, (_, index) => {
    return letters + file.readUInt32BE(letters + 8 + 8 * index);
  });
  const ranges = subtables.find((at) => word(at) === 4) ?? letters;

  function glyphOf(code: number) {
    const length = word(ranges + 6);
    for (let end = ranges + 14; end < ranges + 14 + length; end += 2) {
      if (word(end) < code) continue;
      const start = end + length + 2;
      const delta = start + length;
      const place = delta + length;
      if (word(start) > code) return 0;
      if (word(place) === 0) return (code + word(delta)) & 0xffff;
      return (word(place + word(place) + 2 * (code - word(start))) + word(delta)) & 0xffff;
    }
    return 0;
  }

  const placeOf = (glyph: number) =>
    shapes + (hasLongPlaces ? file.readUInt32BE(places + 4 * glyph) : 2 * word(places + 2 * glyph));

  function outlinesOf(glyph: number): Point[][] {
    const start = placeOf(glyph);
    const count = start === placeOf(glyph + 1) ? 0 : signed(start);
    if (count <= 0) return [];
    const ends = Array.from({ length: count }, (_, index) => word(start + 10 + 2 * index));
    const total = ends.at(-1)! + 1;
    let at = start + 10 + 2 * count;
    at += 2 + word(at);

    const flags: number[] = [];
    while (flags.length < total) {
      const flag = file[at++]!;
      const repeats = flag & 8 ? file[at++]! : 0;
      flags.push(...Array.from({ length: 1 + repeats }, () => flag));
    }
    const readAxis = (isByte: number, isSameOrPositive: number) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & isByte) value += flag & isSameOrPositive ? file[at++]! : -file[at++]!;
        else if (!(flag & isSameOrPositive)) {
          value += signed(at);
          at += 2;
        }
        return value;
      });
    };
    const xs = readAxis(2, 16);
    const ys = readAxis(4, 32);
    const points = flags.map((flag, index) => ({ x: xs[index]!, y: ys[index]!, isOnCurve: (flag & 1) === 1 }));
    return ends.map((end, index) => flatten(points.slice((ends[index - 1] ?? -1) + 1, end + 1)));
  }

  const known = new Map<string, Glyph>();
  function read(letter: string): Glyph {
    const found = known.get(letter);
    if (found) return found;
    const glyph = glyphOf(letter.codePointAt(0) ?? 0);
    const advance = word(metrics + 4 * Math.min(glyph, lastMetric));
    const described = { advance, outlines: outlinesOf(glyph) };
    known.set(letter, described);
    return described;
  }

  const widthOf = (text: string, size: number, spacing = 0) =>
    [...text].reduce((width, letter) => width + (read(letter).advance * size) / unitsPerEm + spacing, -spacing);

  return {
    widthOf,
    outline(text, x, baseline, size, spacing = 0) {
      const scale = size / unitsPerEm;
      let left = x;
      return [...text].flatMap((letter) => {
        const { advance, outlines } = read(letter);
        const start = left;
        left += advance * scale + spacing;
        return outlines.map((outline) => outline.map(([px, py]): Point => [start + px * scale, baseline - py * scale]));
      });
    },
  };
}
