const LEFT_TO_RIGHT_MARK = '\u200e';
const RIGHT_TO_LEFT_MARK = '\u200f';
const [RIGHT_TO_LEFT_FROM, RIGHT_TO_LEFT_UNTIL] = ['\u2067', '\u2069'];

/**
 * The app's texts are English. A date or amount in Hebrew or Arabic script would reverse the sentence that it begins,
 * or align it to the other edge. Isolates such text, so that only its own words run right to left. Keeps its marks there:
 * without them, the day and year of Arabic dates change places.
 */
export function forceLeftToRight(text: string): string {
  return /[\u0590-\u08ff]/.test(text)
    ? LEFT_TO_RIGHT_MARK + RIGHT_TO_LEFT_FROM + text + RIGHT_TO_LEFT_UNTIL
    : text.replaceAll(RIGHT_TO_LEFT_MARK, '');
}
