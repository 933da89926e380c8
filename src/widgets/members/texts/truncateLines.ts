const LAST_LINE_SHARE = 0.85;

export type TruncatedText = {
  /** The lines that are shown whole. */
  head: string;
  lastLine: string;
  whole: string;
};

/** Cuts a text by the lines in which it was laid out; nothing when all of them may be shown. */
export function truncateLines(lines: readonly string[], numberOfLines = Infinity): TruncatedText | undefined {
  if (lines.length <= numberOfLines) return undefined;
  const shown = lines.slice(0, numberOfLines);
  const lastWithText = shown.findLastIndex((line) => line.trim());
  const last = lastWithText < 0 ? numberOfLines - 1 : lastWithText;
  const lastLine = lines[last] ?? '';
  const isWhole = lastLine.endsWith('\n');
  // Emojis are two characters long, of which the second may be cut off.
  const cutLine = lastLine
    .trim()
    .slice(0, Math.floor(lastLine.length * LAST_LINE_SHARE))
    .replace(/[\uD800-\uDBFF]$/, '');
  return {
    // A line break at the very end would be drawn as one more line.
    head: lines.slice(0, last).join('').replace(/\n$/, ''),
    lastLine: isWhole ? lastLine.trim() : `${cutLine}...`,
    whole: lines.join(''),
  };
}
