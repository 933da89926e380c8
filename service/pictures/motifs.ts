import type { Canvas } from './canvas';
import { curved, ellipse, frame, ground, polygon, rectangle, reversed, ring } from './shapes';

export type LabelColours = { paper: string; ink: string; accent: string };

/** Draws the picture above the wine's name on a label, in an area of 300 by 210. `letter` is the first of the name. */
type Motif = (canvas: Canvas, colours: LabelColours, letter: string) => void;

const hills: Motif = (canvas, { ink, accent }) => {
  canvas.fill(ellipse(205, 92, 34), accent);
  canvas.fill(
    ground(300, 210, (x) => 140 - 26 * Math.sin(x / 55)),
    ink,
    0.35,
  );
  canvas.fill(
    ground(300, 210, (x) => 165 + 18 * Math.sin(x / 48)),
    ink,
    0.8,
  );
  for (let row = 0; row < 9; row++) {
    const foot = 22 + row * 32;
    canvas.fill(
      polygon([150 + (foot - 150) * 0.55, 188], [152 + (foot - 150) * 0.55, 188], [foot + 3, 210], [foot - 3, 210]),
      accent,
      0.7,
    );
  }
};

const manor: Motif = (canvas, { paper, ink, accent }) => {
  const tower = (x: number, top: number) => {
    canvas.fill(rectangle(x, top, 34, 190 - top), ink);
    canvas.fill(polygon([x - 5, top], [x + 17, top - 44], [x + 39, top]), accent);
    canvas.fill(ellipse(x + 17, top + 24, 5, 8), paper);
  };
  canvas.fill(rectangle(98, 124, 104, 66), ink);
  canvas.fill(polygon([92, 124], [112, 96], [188, 96], [208, 124]), accent);
  tower(66, 104);
  tower(200, 104);
  for (const x of [112, 129, 162, 179]) canvas.fill(rectangle(x, 136, 9, 15), paper);
  canvas.fill([...rectangle(140, 164, 20, 26), ...ellipse(150, 164, 10)], paper);
  canvas.fill(rectangle(40, 190, 220, 2), ink);
};

const crest: Motif = (canvas, { paper, ink, accent }, letter) => {
  const shield = (inset: number) =>
    curved(
      [96 + inset, 52 + inset],
      [150, 58 + inset],
      [204 - inset, 52 + inset],
      [202 - inset, 122],
      [150, 194 - inset * 1.4],
      [98 + inset, 122],
    );
  canvas.fill(shield(0), accent);
  canvas.fill(shield(6), paper);
  canvas.fill(shield(9), ink);
  canvas.write(letter, { y: 142, size: 76, width: 90, colour: paper });
};

const grapes: Motif = (canvas, { ink, accent }) => {
  canvas.fill(curved([150, 76], [182, 48], [226, 58], [232, 84], [200, 92], [172, 88]), ink, 0.75);
  canvas.fill(curved([147, 84], [146, 62], [134, 44], [139, 42], [152, 60], [153, 84]), ink);
  for (const [row, count] of [4, 5, 4, 3, 2, 1].entries()) {
    for (let index = 0; index < count; index++) {
      const x = 150 + (index - (count - 1) / 2) * 23;
      const y = 94 + row * 19;
      canvas.fill(ellipse(x, y, 12.5), accent);
      canvas.fill(ellipse(x, y, 11), ink, 0.25 + 0.1 * ((row + index) % 3));
      canvas.fill(ellipse(x - 4, y - 4, 3), '#ffffff', 0.45);
    }
  }
};

const arches: Motif = (canvas, { paper, ink, accent }) => {
  for (const [step, radius] of [100, 82, 64, 46, 28].entries()) {
    canvas.fill(ellipse(150, 184, radius, radius * 1.25, 0.5, 1), step % 2 === 0 ? ink : accent);
    canvas.fill(ellipse(150, 184, radius - 5, (radius - 5) * 1.25, 0.5, 1), paper);
  }
  canvas.fill(ellipse(150, 184, 14, 18, 0.5, 1), ink);
  canvas.fill(rectangle(36, 184, 228, 3), ink);
};

const moon: Motif = (canvas, { paper, ink, accent }) => {
  canvas.fill(ellipse(150, 100, 52), accent);
  canvas.fill(ellipse(172, 88, 44), paper);
  for (const [index, y] of [158, 174, 190].entries()) {
    const wave = (offset: number) => (x: number) => y + offset + 5 * Math.sin(x / 14 + index * 2);
    const [line] = ground(300, y, wave(0));
    const [below] = ground(300, y, wave(3.5));
    canvas.fill([[...line!.slice(0, -2), ...below!.slice(0, -2).reverse()]], ink);
  }
  for (const [x, y] of [
    [62, 70],
    [88, 112],
    [232, 132],
    [226, 52],
  ] as const)
    canvas.fill(ellipse(x, y, 2.5), ink);
};

const tree: Motif = (canvas, { ink, accent }) => {
  canvas.fill(polygon([144, 118], [156, 118], [162, 192], [138, 192]), ink);
  for (const [x, y, radius] of [
    [118, 106, 30],
    [182, 106, 30],
    [150, 78, 38],
    [134, 124, 22],
    [168, 124, 22],
  ] as const) {
    canvas.fill(ellipse(x, y, radius), accent);
  }
  for (const [x, y] of [
    [122, 98],
    [150, 66],
    [174, 92],
    [146, 108],
    [186, 114],
    [112, 118],
  ] as const) {
    canvas.fill(ellipse(x, y, 5), ink, 0.6);
  }
  canvas.fill(ellipse(150, 193, 84, 4), ink);
};

const star: Motif = (canvas, { paper, ink, accent }) => {
  const rays = (count: number, outer: number, inner: number, turn: number) => [
    Array.from({ length: count * 2 }, (_, index) => {
      const angle = (index / count + turn) * Math.PI;
      const radius = index % 2 === 0 ? outer : inner;
      return [150 + radius * Math.sin(angle), 118 - radius * Math.cos(angle)] as const;
    }),
  ];
  canvas.fill(rays(16, 80, 40, 0), accent);
  canvas.fill(ellipse(150, 118, 46), paper);
  canvas.fill(ring(150, 118, 41, 3), ink);
  canvas.fill(rays(4, 32, 9, 0), ink);
};

const window: Motif = (canvas, { paper, ink, accent }) => {
  canvas.fill([...frame(86, 52, 128, 140, 5)], ink);
  const tiles = [accent, ink, paper, accent, paper, ink, ink, accent, accent];
  for (const [index, colour] of tiles.entries()) {
    const [x, y] = [95 + (index % 3) * 38, 61 + Math.floor(index / 3) * 42];
    canvas.fill(rectangle(x, y, 34, 38), colour);
    const pane = ellipse(x + 17, y + 19, 11, 13);
    canvas.fill(
      index % 2 === 0 ? pane : [...pane, ...reversed(ellipse(x + 17, y + 19, 6, 8))],
      colour === paper ? ink : paper,
      0.85,
    );
  }
};

export const MOTIFS: Motif[] = [manor, hills, crest, grapes, arches, tree, moon, star, window];
