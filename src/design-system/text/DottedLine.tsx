import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';

import { Text, type TextProps } from './Text';

/** Width between two parts; the dot is in the middle. */
const GAPS = { '·': 10, '•': 14 };
/** Space for the touch targets of controls among the parts, which may extend beyond the line. */
const TOUCH_PADDING = MIN_TOUCH_TARGET / 2;

type DottedLineProps = Pick<TextProps, 'color' | 'variant'> & {
  text?: string;
  /** Separates the parts of `text`, with a space on either side. */
  dot?: keyof typeof GAPS;
  /** Added as the last part. */
  children?: ReactNode;
};

/** "One · two · three", wrapped between its parts. No line starts or ends with a dot. */
export function DottedLine({ text, dot = '·', children, color, variant }: DottedLineProps) {
  const styles = STYLES[dot];
  const [first, ...others]: ReactNode[] = text ? text.split(` ${dot} `) : [];
  if (children) others.push(children);
  // The same element for all parts and texts: when a list row is recycled, no dot re-renders.
  const sharedDot = (
    <Text aria-hidden color={color} style={styles.dot} variant={variant}>
      {dot}
    </Text>
  );
  return (
    // Each part includes the dot before it. At the start of a line that dot is outside the frame, and clipped.
    <View style={[styles.frame, !!children && styles.roomy]}>
      <View style={styles.line}>
        {!!first && (
          <Text color={color} style={styles.first} variant={variant}>
            {first}
          </Text>
        )}
        {others.map((part, index) => (
          <View key={index} style={styles.part}>
            {sharedDot}
            {typeof part === 'string' ? (
              <Text color={color} style={styles.text} variant={variant}>
                {part}
              </Text>
            ) : (
              part
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const createStyles = (gap: number) =>
  StyleSheet.create({
    frame: { overflow: 'hidden', pointerEvents: 'box-none' },
    // Not without a control: TalkBack reads lines whose frames overlap in the wrong order.
    roomy: { marginVertical: -TOUCH_PADDING, paddingVertical: TOUCH_PADDING },
    line: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -gap, pointerEvents: 'box-none' },
    part: { flexDirection: 'row', maxWidth: '100%', paddingLeft: gap, pointerEvents: 'box-none' },
    first: { maxWidth: '100%', paddingLeft: gap },
    dot: { left: 0, position: 'absolute', textAlign: 'center', width: gap },
    text: { flexShrink: 1 },
  });

const STYLES = { '·': createStyles(GAPS['·']), '•': createStyles(GAPS['•']) };
