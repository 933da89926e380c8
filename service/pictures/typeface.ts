import { readFileSync } from 'node:fs';

import type { Point, Shape } from './shapes';

/** Converts text to outlines. `size` is the height of an em. */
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

/** TrueType omits the on-curve point in the middle between two off-curve points. */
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

/** Returns a function that finds the offset of a table in a TrueType file. */
function readTables(file: Buffer) {
  const entries = Array.from({ length: file.readUInt16BE(4) }, (_, index) => 12 + 16 * index);
  const tables = new Map(entries.map((at) => [file.toString('latin1', at, at + 4), file.readUInt32BE(at + 8)]));
  return (name: string) => {
    const at = tables.get(name);
    if (at === undefined) throw new Error(`The typeface has no table "${name}".`);
    return at;
  };
}

/** Returns a function that maps a character code to its glyph index, 0 if the typeface has none. */
function readLetters(file: Buffer, letters: number) {
  const word = (at: number) => file.readUInt16BE(at);
  const subtables = Array.from(
    { length: word(letters + 2) },
    (_, index) => letters + file.readUInt32BE(letters + 8 + 8 * index),
  );
  // A subtable of format 4 has ranges of characters, as four arrays: their ends, starts, deltas and range offsets.
  const ranges = subtables.find((at) => word(at) === 4) ?? letters;
  const length = word(ranges + 6);

  return (code: number) => {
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
  };
}

/** The outlines of the glyph at `start`. Empty for a composite glyph. */
function readOutlines(file: Buffer, start: number): Point[][] {
  const count = file.readInt16BE(start);
  if (count <= 0) return [];
  const ends = Array.from({ length: count }, (_, index) => file.readUInt16BE(start + 10 + 2 * index));
  const total = ends.at(-1)! + 1;
  let at = start + 10 + 2 * count;
  at += 2 + file.readUInt16BE(at);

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
        value += file.readInt16BE(at);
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

/** Reads the glyphs of a TrueType file. Composite ones, such as letters with accents, stay empty. */
export function readTypeface(path: string): Typeface {
  const file = readFileSync(path);
  const table = readTables(file);
  const unitsPerEm = file.readUInt16BE(table('head') + 18);
  const hasLongPlaces = file.readUInt16BE(table('head') + 50) === 1;
  const lastMetric = file.readUInt16BE(table('hhea') + 34) - 1;
  const findGlyph = readLetters(file, table('cmap'));

  const placeOf = (glyph: number) => {
    const places = table('loca');
    const place = hasLongPlaces ? file.readUInt32BE(places + 4 * glyph) : 2 * file.readUInt16BE(places + 2 * glyph);
    return table('glyf') + place;
  };

  const known = new Map<string, Glyph>();
  function read(letter: string): Glyph {
    const found = known.get(letter);
    if (found) return found;
    const glyph = findGlyph(letter.codePointAt(0) ?? 0);
    const advance = file.readUInt16BE(table('hmtx') + 4 * Math.min(glyph, lastMetric));
    // A space has no outline.
    const isDrawn = placeOf(glyph) !== placeOf(glyph + 1);
    const described = { advance, outlines: isDrawn ? readOutlines(file, placeOf(glyph)) : [] };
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
