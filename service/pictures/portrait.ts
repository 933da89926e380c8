import { PHOTO_SIZE } from '../responses/pictures';
import { pick } from '../data/pick';
import { createCanvas, type Canvas } from './canvas';
import { curved, ellipse, rectangle } from './shapes';

const BACKGROUNDS = ['#f2c9a1', '#b9d3c6', '#c6c3e0', '#f0b7a8', '#a9c8de', '#e6d9a8', '#d9b9cc'];
const LOOKS = [
  { skin: '#f1c7a5', hair: '#7a4a26' },
  { skin: '#8d5a3c', hair: '#2c1d18' },
  { skin: '#f6d5bd', hair: '#b5502c' },
  { skin: '#e0a97f', hair: '#2c1d18' },
  { skin: '#5f3b28', hair: '#191a22' },
  { skin: '#f1c7a5', hair: '#dcb86a' },
  { skin: '#b97d56', hair: '#3b2419' },
  { skin: '#f3cdb0', hair: '#a9a39b' },
];
const CLOTHES = ['#23395b', '#6d2331', '#2f5d50', '#c2703d', '#454054', '#e9e2d3', '#7d8f4e', '#a4506a', '#33658a'];

/** Hair behind the head, and over the forehead. */
type Haircut = { behind?: (canvas: Canvas, colour: string) => void; before?: (canvas: Canvas, colour: string) => void };

const cap = (canvas: Canvas, colour: string) =>
  canvas.fill(curved([62, 88], [64, 54], [100, 38], [136, 54], [138, 88], [126, 68], [100, 62], [74, 70]), colour);

const HAIRCUTS: Haircut[] = [
  { before: cap },
  {
    behind: (canvas, colour) =>
      canvas.fill(
        curved([58, 90], [70, 46], [100, 36], [130, 46], [142, 90], [146, 146], [100, 156], [54, 146]),
        colour,
      ),
    before: (canvas, colour) =>
      canvas.fill(curved([62, 96], [66, 56], [100, 42], [134, 56], [138, 96], [124, 72], [92, 60], [76, 78]), colour),
  },
  {
    behind: (canvas, colour) => canvas.fill(ellipse(100, 36, 19), colour),
    before: cap,
  },
  {
    behind: (canvas, colour) => {
      for (const [x, y] of [
        [66, 78],
        [72, 56],
        [88, 44],
        [110, 42],
        [128, 54],
        [136, 76],
        [62, 98],
        [139, 98],
      ] as const) {
        canvas.fill(ellipse(x, y, 19), colour);
      }
    },
    before: (canvas, colour) =>
      canvas.fill(curved([66, 80], [74, 50], [126, 50], [134, 80], [118, 68], [82, 68]), colour),
  },
  {},
  {
    before: (canvas, colour) =>
      canvas.fill(
        curved([62, 92], [60, 58], [92, 38], [134, 48], [140, 88], [130, 70], [112, 66], [84, 76], [70, 70]),
        colour,
      ),
  },
];

function paintFace(canvas: Canvas, hair: string, hasBeard: boolean, hasGlasses: boolean) {
  for (const x of [85, 115]) canvas.fill(ellipse(x, 94, 3.6, 4.2), '#2b2226');
  const smile = ellipse(100, 108, 13, 10, 0, 0.5);
  canvas.fill(smile, '#ffffff', 0.9);
  if (hasBeard) {
    canvas.fill(
      curved([63, 96], [76, 110], [100, 104], [124, 110], [137, 96], [130, 134], [100, 146], [70, 134]),
      hair,
    );
    canvas.fill(ellipse(100, 116, 11, 6, 0, 0.5), '#ffffff', 0.9);
  }
  if (hasGlasses) {
    for (const x of [85, 115]) {
      canvas.fill([...ellipse(x, 94, 13), ...ellipse(x, 94, 10.5, 10.5, 1, 0)], '#2b2226');
    }
    canvas.fill(rectangle(97, 92, 6, 2.5), '#2b2226');
  }
}

/** A member's photo, generated so that consecutive numbers look different. */
export function drawPortrait(design: number) {
  const canvas = createCanvas(PHOTO_SIZE);
  const { skin, hair } = pick(LOOKS, design);
  const { behind, before } = pick(HAIRCUTS, Math.floor(design * 1.7));
  canvas.fill(rectangle(0, 0, 200, 200), pick(BACKGROUNDS, design));
  behind?.(canvas, hair);
  canvas.fill(curved([28, 214], [40, 172], [78, 154], [122, 154], [160, 172], [172, 214]), pick(CLOTHES, design));
  canvas.fill(curved([84, 120], [116, 120], [118, 156], [100, 170], [82, 156]), skin);
  canvas.fill(ellipse(100, 138, 20, 8), '#000000', 0.12);
  canvas.fill(ellipse(100, 94, 37, 44), skin);
  for (const x of [63, 137]) canvas.fill(ellipse(x, 97, 6, 9), skin);
  paintFace(canvas, hair, behind === undefined && design % 3 === 0, design % 4 === 1);
  before?.(canvas, hair);
  return canvas.toPng();
}
