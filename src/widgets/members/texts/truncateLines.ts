/** Share of a cut line that is kept, to leave space for the button that expands the text. */
const LAST_LINE_SHARE = 0.85;

export type TruncatedText = {
  /** The shown lines before the last one. */
  head: string;
  lastLine: string;
  fullText: string;
};

/** Truncates a text to its first `numberOfLines` rendered lines. Returns `undefined` if it has no more than that. */
export function truncateLines(lines: readonly string[], numberOfLines = Infinity): TruncatedText | undefined {
  if (lines.length <= numberOfLines) return undefined;
  const shown = lines.slice(0, numberOfLines);
  const lastWithText = shown.findLastIndex((line) => line.trim());
  const last = lastWithText < 0 ? numberOfLines - 1 : lastWithText;
  const lastLine = lines[last] ?? '';
  const isWhole = lastLine.endsWith('\n');
  // An emoji is a surrogate pair, whose second half may have been cut off.
  const cutLine = lastLine
    .trim()
    .slice(0, Math.floor(lastLine.length * LAST_LINE_SHARE))
    .replace(/[\uD800-\uDBFF]$/, '');
  return {
    // A line break at the very end would render as an extra line.
    head: lines.slice(0, last).join('').replace(/\n$/, ''),
    lastLine: isWhole ? lastLine.trim() : `${cutLine}...`,
    fullText: lines.join(''),
  };
}
