import { removeDiacritics } from '@/utils/texts/removeDiacritics';

import type { Canvas } from './canvas';
import { readTypeface, type Typeface } from './typeface';

let typeface: Typeface | undefined;
const lora = () =>
  (typeface ??= readTypeface(require.resolve('@expo-google-fonts/lora/600SemiBold/Lora_600SemiBold.ttf')));

const capitals = (text: string) => removeDiacritics(text).replaceAll('’', "'").toUpperCase();

/** Writes a centred line, scaled down if it is wider than `width`. */
export function writeLine(
  canvas: Canvas,
  text: string,
  {
    y,
    size,
    width,
    colour,
    x = canvas.width / 2,
  }: { y: number; size: number; width: number; colour: string; x?: number },
) {
  const words = capitals(text);
  const spacing = size * 0.08;
  const fit = Math.min(1, width / lora().widthOf(words, size, spacing));
  const left = x - (lora().widthOf(words, size, spacing) * fit) / 2;
  canvas.fill(lora().outline(words, left, y, size * fit, spacing * fit), colour);
}

/** Breaks between words, into lines of at most `longest` characters if possible. The third line takes the rest. */
export function breakLines(text: string, longest = 13) {
  return text.split(' ').reduce<string[]>((lines, word) => {
    const last = lines.at(-1);
    const fits = last !== undefined && (lines.length === 3 || `${last} ${word}`.length <= longest);
    return fits ? [...lines.slice(0, -1), `${last} ${word}`] : [...lines, word];
  }, []);
}
