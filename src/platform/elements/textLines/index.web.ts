import type { LayoutRectangle } from 'react-native';

import type { MeasureTextLines } from './types';

const WORDS = /\n|[^\S\n]+|\S+/g;

/** Browsers don't report line breaks, so this compares the positions of the words. */
function readLines(element: Element): string[] {
  const lines: string[] = [];
  const range = document.createRange();
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let bottom = -Infinity;

  const place = (node: Node, text: string, from: number) => {
    range.setStart(node, from);
    range.setEnd(node, from + text.length);
    const rects = range.getClientRects();
    if (rects.length > 1 && text.length > 1 && /\S/.test(text)) {
      for (let index = 0; index < text.length; index++) place(node, text.charAt(index), from + index);
      return;
    }
    // Safari reports the first character of a line also as an empty one at the end of the line before.
    const rect = rects[rects.length - 1];
    if (!lines.length || (rect && (rect.top + rect.bottom) / 2 > bottom)) {
      lines.push('');
      bottom = rect?.bottom ?? bottom;
    }
    lines[lines.length - 1] += text;
  };

  for (let node = texts.nextNode(); node; node = texts.nextNode()) {
    for (const { 0: word, index } of (node.textContent ?? '').matchAll(WORDS)) place(node, word, index);
  }
  return lines;
}

export const measureTextLines: MeasureTextLines = (onLines, space) => ({
  onLayout: ({ nativeEvent }) => {
    // React Native Web adds `target`, which the types lack.
    const { layout, target } = nativeEvent as unknown as { layout: LayoutRectangle; target: Element };
    // Most texts in lists are short, and checking their height is much faster than measuring words. The height doesn't
    // give the number of lines: members may have set their own line height.
    if (!space || layout.height > space.height) onLines(readLines(target));
  },
});
