import { LABEL_SIZE } from '../responses/pictures';
import { pick } from '../data/pick';
import { createCanvas, type Canvas } from './canvas';
import { MOTIFS, type LabelColours } from './motifs';
import { frame, rectangle } from './shapes';

export type LabelText = {
  name: string;
  place?: string;
  /** Selects colours, motif and border. Labels with consecutive numbers never look the same. */
  design: number;
};

const COLOURS: LabelColours[] = [
  { paper: '#f6f0e2', ink: '#2b2226', accent: '#8c2f39' },
  { paper: '#26332d', ink: '#efe6cf', accent: '#c2a25a' },
  { paper: '#fbf8f1', ink: '#23395b', accent: '#d0894a' },
  { paper: '#e9dcc3', ink: '#3a4a33', accent: '#a3572f' },
  { paper: '#1f2233', ink: '#f0e9dc', accent: '#b9855a' },
  { paper: '#f3e3dc', ink: '#5b2233', accent: '#c77b6b' },
  { paper: '#dfe6dc', ink: '#24423c', accent: '#b58a3c' },
  { paper: '#6d2331', ink: '#f7ecd8', accent: '#d9ab6a' },
];

/** Breaks between words, into lines of at most `longest` characters if possible. The third line takes the rest. */
const breakLines = (text: string, longest = 13) =>
  text.split(' ').reduce<string[]>((lines, word) => {
    const last = lines.at(-1);
    const fits = last !== undefined && (lines.length === 3 || `${last} ${word}`.length <= longest);
    return fits ? [...lines.slice(0, -1), `${last} ${word}`] : [...lines, word];
  }, []);

/** Fills the canvas, which must have the size of `LABEL_SIZE`. */
export function paintLabel(canvas: Canvas, { name, place, design }: LabelText) {
  const colours = pick(COLOURS, design);
  const { paper, ink, accent } = colours;
  canvas.fill(rectangle(0, 0, LABEL_SIZE.width, LABEL_SIZE.height), paper);
  pick(MOTIFS, design)(canvas, colours, name.charAt(0));

  const lines = breakLines(name);
  const size = lines.length > 2 ? 26 : 34;
  const first = 268 - ((lines.length - 1) * size * 1.2) / 2;
  for (const [index, line] of lines.entries()) {
    canvas.write(line, { y: first + index * size * 1.2, size, width: 244, colour: ink });
  }
  canvas.fill(rectangle(126, 311, 48, 2), accent);
  if (place) canvas.write(place, { y: 333, size: 14, width: 230, colour: ink });

  const border = [frame(14, 14, 272, 372, 2), frame(10, 10, 280, 380, 5), []];
  canvas.fill(pick(border, Math.floor(design / 2)), accent);
}

export function drawLabel(text: LabelText) {
  const canvas = createCanvas(LABEL_SIZE);
  paintLabel(canvas, text);
  return canvas.toPng();
}
