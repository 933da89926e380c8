import { useRef, useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { getTextStyle } from '@/design-system/text/getTextStyle';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { measureTextLines } from '@/platform/elements/textLines';

import { BBCodeText } from './BBCodeText';
import { truncateLines, type TruncatedText } from './truncateLines';
import { ReadMoreButton } from './ReadMoreButton';

type ReadMoreProps = {
  children?: string;
  /** All lines if undefined. */
  numberOfLines?: number;
  onPressMore?: () => void;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * Truncates a text to its first lines until the member expands it. Keeps its text once it is truncated: to show another
 * one, give it another `key`.
 */
export function ReadMore({ children = '', numberOfLines = Infinity, onPressMore, textStyle }: ReadMoreProps) {
  const { fontScale } = useWindowDimensions();
  const [measuredScale, setMeasuredScale] = useState<number>();
  const [cut, setCut] = useState<TruncatedText>();
  const [isOpen, setIsOpen] = useState(false);
  const cutWidth = useRef<number>(undefined);

  const isMeasured = measuredScale === fontScale;
  if (!cut || (!isMeasured && !isOpen)) {
    // Until the lines are measured, a long text is limited to its final height, so that nothing below it jumps.
    const { lineHeight = 0 } = getTextStyle({ variant: 'bodyMedium', style: textStyle });
    const maxHeight = lineHeight * Math.min(fontScale, MAX_FONT_SCALE) * numberOfLines;
    const measure = measureTextLines(
      (lines) => {
        setCut(truncateLines(lines, numberOfLines));
        setMeasuredScale(fontScale);
      },
      { lines: numberOfLines, height: maxHeight },
    );
    return (
      <View style={!isMeasured && Number.isFinite(maxHeight) && [styles.clipped, { maxHeight }]}>
        <BBCodeText {...measure} style={textStyle} variant="bodyMedium">
          {/* Many texts end with blank lines. */}
          {children.trim()}
        </BBCodeText>
      </View>
    );
  }

  /** Measures the lines again when the width changes. In a list, rows get their new width later than the window. */
  const measureAgain = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    cutWidth.current ??= layout.width;
    if (isOpen || cutWidth.current === layout.width) return;
    cutWidth.current = undefined;
    setMeasuredScale(undefined);
  };

  const open = () => {
    onPressMore?.();
    setIsOpen(true);
  };

  const text = isOpen ? cut.fullText : cut.head;
  return (
    <View key="cut" onLayout={measureAgain}>
      {!!text && (
        <BBCodeText style={textStyle} variant="bodyMedium">
          {text}
        </BBCodeText>
      )}
      {!isOpen && (
        <View style={styles.lastRow}>
          <BBCodeText numberOfLines={1} style={[textStyle, styles.lastLine]} variant="bodyMedium">
            {cut.lastLine}
          </BBCodeText>
          <ReadMoreButton onPress={open} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  lastRow: { alignItems: 'baseline', flexDirection: 'row' },
  lastLine: { flexShrink: 1 },
});
