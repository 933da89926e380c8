import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { getPlainText } from '../text/getPlainText';
import { useClipboard } from './useClipboard';

type CopiableTextProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Copies the text inside it on a long press. For screen readers its children keep their own roles. */
export function CopiableText({ children, style }: CopiableTextProps) {
  const { onPressCopy } = useClipboard();
  return (
    <Pressable
      accessible={false}
      onLongPress={() => void onPressCopy({ text: decodeHtmlEntities(getPlainText(children)) })}
      style={[styles.text, style]}
      tabIndex={-1}
    >
      {children}
    </Pressable>
  );
}

// A mouse selects the text instead.
const styles = StyleSheet.create({ text: { cursor: 'auto' } });
