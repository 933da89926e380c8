import { createElement, use, type ComponentProps, type CSSProperties } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

type PlainTextProps = ComponentProps<typeof Text>;

/** All that a text can have and still be a mere element; some of it is only for phones. */
const PLAIN_PROPS = new Set([
  'accessibilityLabel',
  'accessibilityRole',
  'accessible',
  'allowFontScaling',
  'aria-hidden',
  'children',
  'ellipsizeMode',
  'importantForAccessibility',
  'maxFontSizeMultiplier',
  'numberOfLines',
  'selectable',
  'style',
  'testID',
]);

function isPlain(props: PlainTextProps): boolean {
  for (const [name, value] of Object.entries(props)) if (value !== undefined && !PLAIN_PROPS.has(name)) return false;
  return !props.accessibilityRole || props.accessibilityRole === 'image';
}

const text = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  color: 'black',
  display: 'inline',
  font: '14px System',
  listStyle: 'none',
  margin: 0,
  padding: 0,
  position: 'relative',
  textAlign: 'start',
  textDecoration: 'none',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
};

/** As React Native Web has them. What ends in `$raw` gives way to all other styles. */
const styles = StyleSheet.create({
  text$raw: text,
  textHasAncestor$raw: { ...text, color: 'inherit', font: 'inherit', textAlign: 'inherit', whiteSpace: 'inherit' },
  oneLine: { maxWidth: '100%', overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap', wordWrap: 'normal' },
  severalLines: {
    display: '-webkit-box',
    maxWidth: '100%',
    overflow: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  },
  notSelectable: { userSelect: 'none' },
  selectable: { userSelect: 'text' },
} as Record<string, object>);

type Look = { className?: string; style?: CSSProperties };

/** React Native Web's style sheet turns styles into what an element takes. */
const resolveStyles = StyleSheet as unknown as (
  styles: unknown[],
  options: object,
) => [className?: string, style?: CSSProperties];

function createLook({ numberOfLines = 0, selectable, style }: PlainTextProps, isInText: boolean): Look {
  const [className, inline] = resolveStyles(
    [
      numberOfLines > 1 && { WebkitLineClamp: numberOfLines },
      isInText ? styles.textHasAncestor$raw : styles.text$raw,
      numberOfLines === 1 && styles.oneLine,
      numberOfLines > 1 && styles.severalLines,
      style,
      selectable === true && styles.selectable,
      selectable === false && styles.notSelectable,
    ],
    { writingDirection: 'ltr' },
  );
  return { className, style: inline };
}

const knownLooks = new WeakMap<object, Map<string, Look>>();

function getLook(props: PlainTextProps, isInText: boolean): Look {
  const style: StyleProp<TextStyle> = props.style;
  // Lists of styles are made anew at each drawing.
  if (!style || typeof style !== 'object' || Array.isArray(style)) return createLook(props, isInText);
  const looks = knownLooks.get(style) ?? new Map<string, Look>();
  knownLooks.set(style, looks);
  const key = `${isInText} ${props.numberOfLines} ${props.selectable}`;
  const look = looks.get(key) ?? createLook(props, isInText);
  looks.set(key, look);
  return look;
}

const isElement = (child: unknown) => typeof child === 'object' && child !== null;

/**
 * A text that neither listens nor is measured. React Native Web's own prepares for both, which takes longer than all else
 * in the row of a list.
 */
export function PlainText(props: PlainTextProps) {
  const isInText = use(TextAncestorContext);
  if (!isPlain(props)) return <Text {...props} />;

  const { accessibilityLabel, accessibilityRole, 'aria-hidden': isHidden, children, testID } = props;
  const element = createElement(
    isInText ? 'span' : 'div',
    {
      'aria-hidden': isHidden || undefined,
      'aria-label': accessibilityLabel,
      'data-testid': testID,
      dir: isInText ? undefined : 'auto',
      role: accessibilityRole && 'img',
      ...getLook(props, isInText),
    },
    children,
  );
  const hasElements = Array.isArray(children) ? children.some(isElement) : isElement(children);
  return hasElements && !isInText ? <TextAncestorContext value>{element}</TextAncestorContext> : element;
}
