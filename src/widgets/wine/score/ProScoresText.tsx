import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { getDisplayKey } from '@/constants/reviewSources';
import { Text } from '@/design-system/text/Text';
import { internationalizeNumber } from '@/localisation/numbers';
import { readNumber } from '@/utils/parsing/readValue';

/** Keeps a publication and its score on one line. */
const NO_BREAK = '\u00a0';

type ProScoresTextProps = {
  /** By the key of the review source. */
  scores?: Partial<Record<string, string | number>>;
  color?: string;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** The scores of publications in one line: "BR 95 • VJ 93". */
export function ProScoresText({ scores = {}, color, style, children }: ProScoresTextProps) {
  const text = Object.entries(scores)
    .map(([key, score]) => {
      const number = readNumber(score);
      return [getDisplayKey(key), number === undefined ? score : internationalizeNumber(number)].join(NO_BREAK);
    })
    .join(' • ');
  if (!text) return null;
  return (
    <Text color={color} style={style} variant="bodySmall">
      {children}
      {text}
    </Text>
  );
}
