import { Children, isValidElement, type ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useClipboard } from './useClipboard';

type CopiableTextProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

const collectText = (content: ReactNode): string =>
  Children.toArray(content)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? collectText(child.props.children) : child))
    .join('');

/** Copies the texts written inside it on a long press. They keep their own roles for screen readers. */
export function CopiableText({ children, style }: CopiableTextProps) {
  const { onPressCopy } = useClipboard();
  return (
    <Pressable
      accessible={false}
      onLongPress={() => void onPressCopy({ text: collectText(children) })}
      style={[styles.text, style]}
      tabIndex={-1}
    >
      {children}
    </Pressable>
  );
}

// A mouse selects the text instead.
const styles = StyleSheet.create({ text: { cursor: 'auto' } });
