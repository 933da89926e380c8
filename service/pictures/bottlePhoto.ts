import { LABEL_SIZE } from '../responses/pictures';
import { createCanvas, type Canvas } from './canvas';
import { curved, ellipse, rectangle, type Shape } from './shapes';
import { paintLabel, type LabelText } from './wineLabel';

const ROOMS = [
  { wall: ['#c9b79c', '#a58d6f'], table: ['#6b4a34', '#4a3122'] },
  { wall: ['#9fb0ad', '#71857f'], table: ['#d8cdbb', '#a89a86'] },
  { wall: ['#4f4a52', '#2f2b33'], table: ['#8a6544', '#5e432d'] },
] as const;

const GLASS = ['#16261d', '#1b1a1f', '#3a3413'] as const;

const body: Shape = curved(
  [124, -40],
  [124, 40],
  [116, 78],
  [72, 112],
  [58, 160],
  [58, 300],
  [58, 372],
  [74, 382],
  [226, 382],
  [242, 372],
  [242, 300],
  [242, 160],
  [228, 112],
  [184, 78],
  [176, 40],
  [176, -40],
);

/** Small print and a bar code: nothing that names the wine. */
function paintBackLabel(canvas: Canvas) {
  canvas.fill(rectangle(64, 190, 172, 150), '#ece5d6');
  for (const [line, width] of [120, 132, 104, 126, 62].entries()) {
    canvas.fill(rectangle(84, 208 + 11 * line, width, 3), '#6f6760');
  }
  for (let bar = 0; bar < 22; bar++) {
    canvas.fill(rectangle(84 + 4 * bar, 274, 1 + ((bar * 7) % 3), 46), '#2b2226');
  }
}

/** A member's photo of a bottle. Without `label`, it shows the back. */
export function drawBottle(label: LabelText | undefined, design: number) {
  const canvas = createCanvas(LABEL_SIZE);
  const place = design + Math.floor(design / 3);
  const { wall, table } = ROOMS[place % ROOMS.length]!;
  canvas.fill(rectangle(0, 0, 300, 330), wall);
  canvas.fill(rectangle(0, 330, 300, 70), table);
  canvas.fill(ellipse(168, 380, 112, 12), '#000000', 0.35);
  canvas.fill(body, GLASS[place % GLASS.length]!);
  canvas.fill(rectangle(122, 0, 56, 34), '#5a1f2a');
  if (label) canvas.inset(64, 140, 172 / LABEL_SIZE.width, () => paintLabel(canvas, label));
  else paintBackLabel(canvas);
  const [top, height] = label ? [140, 230] : [190, 150];
  // Makes the label look round: darker, step by step, towards the edges.
  for (let step = 0; step < 12; step++) {
    canvas.fill(rectangle(64, top, 3 * step, height), '#000000', 0.035);
    canvas.fill(rectangle(236 - 4.5 * step, top, 4.5 * step, height), '#000000', 0.035);
  }
  canvas.fill(rectangle(98, 140, 7, 230), '#ffffff', 0.14);
  canvas.fill(curved([134, 36], [140, 36], [140, 76], [104, 116], [92, 134], [94, 116], [130, 80]), '#ffffff', 0.2);
  return canvas.toPng();
}
