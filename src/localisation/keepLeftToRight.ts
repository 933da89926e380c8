const LEFT_TO_RIGHT_MARK = '\u200e';
const RIGHT_TO_LEFT_MARK = '\u200f';
const [RIGHT_TO_LEFT_FROM, RIGHT_TO_LEFT_UNTIL] = ['\u2067', '\u2069'];

/**
 * The app's texts are English. A date or an amount as a device in Hebrew or Arabic writes it would turn round the sentence
 * that it begins, or stand at the other edge. Words of these scripts keep their own order within it.
 */
export function keepLeftToRight(text: string): string {
  const unmarked = text.replaceAll(RIGHT_TO_LEFT_MARK, '');
  return /[\u0590-\u08ff]/.test(unmarked)
    ? LEFT_TO_RIGHT_MARK + RIGHT_TO_LEFT_FROM + unmarked + RIGHT_TO_LEFT_UNTIL
    : unmarked;
}
