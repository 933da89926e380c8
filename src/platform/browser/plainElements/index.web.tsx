import { createElement, use, type ComponentProps, type CSSProperties } from 'react';
import { StyleSheet, Text } from 'react-native';
// React Native exports it as `unstable_TextAncestorContext`; React Native Web doesn't yet.
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

import { keepLinesApart } from './keepLinesApart';
import type { PlainBoxProps } from './types';

type PlainTextProps = ComponentProps<typeof Text>;

if (typeof document !== 'undefined') keepLinesApart();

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

const element = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  listStyle: 'none',
  margin: 0,
  padding: 0,
  textDecoration: 'none',
};

const text = {
  ...element,
  color: 'black',
  display: 'inline',
  font: '14px System',
  position: 'relative',
  textAlign: 'start',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
};

/** As React Native Web has them. What ends in `$raw` gives way to all other styles. */
const styles = StyleSheet.create({
  box$raw: {
    ...element,
    alignContent: 'flex-start',
    alignItems: 'stretch',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
  },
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

const NO_STYLE = {};
const knownLooks = new WeakMap<object, Map<string, Look>>();

/** How an element with this style looks. The key tells apart what the style is combined with. */
function getLook(style: unknown, key: string, combine: () => unknown[]): Look {
  const owner = typeof style === 'object' && style ? style : NO_STYLE;
  const looks = knownLooks.get(owner) ?? new Map<string, Look>();
  knownLooks.set(owner, looks);
  const known = looks.get(key);
  if (known) return known;
  const [className, inline] = resolveStyles(combine(), { writingDirection: 'ltr' });
  const look = { className, style: inline };
  looks.set(key, look);
  return look;
}

const getTextLook = ({ numberOfLines = 0, selectable, style }: PlainTextProps, isInText: boolean): Look =>
  getLook(style, `${isInText} ${numberOfLines} ${selectable}`, () => [
    numberOfLines > 1 && { WebkitLineClamp: numberOfLines },
    isInText ? styles.textHasAncestor$raw : styles.text$raw,
    numberOfLines === 1 && styles.oneLine,
    numberOfLines > 1 && styles.severalLines,
    style,
    selectable === true && styles.selectable,
    selectable === false && styles.notSelectable,
  ]);

const isElement = (child: unknown) => typeof child === 'object' && child !== null;

/**
 * A text that neither listens nor is measured. React Native Web's own prepares for both, which takes longer than all else
 * in the row of a list.
 */
export function PlainText(props: PlainTextProps) {
  const isInText = use(TextAncestorContext);
  if (!isPlain(props)) return <Text {...props} />;

  const { accessibilityLabel, accessibilityRole, 'aria-hidden': isHidden, children, testID } = props;
  const drawn = createElement(
    isInText ? 'span' : 'div',
    {
      'aria-hidden': isHidden || undefined,
      'aria-label': accessibilityLabel,
      'data-testid': testID,
      dir: isInText ? undefined : 'auto',
      role: accessibilityRole && 'img',
      ...getTextLook(props, isInText),
    },
    children,
  );
  const hasElements = Array.isArray(children) ? children.some(isElement) : isElement(children);
  return hasElements && !isInText ? <TextAncestorContext value>{drawn}</TextAncestorContext> : drawn;
}

/**
 * A box that only places what it holds. Unlike a `View` it is no layer of its own, since browsers go through all layers
 * in every frame of a scrolling list. Where something in it is placed by its edges, its style needs `position: 'relative'`.
 */
export const PlainBox = ({ accessibilityLabel, accessibilityRole, children, style, testID }: PlainBoxProps) => (
  <div
    aria-label={accessibilityLabel}
    data-testid={testID}
    role={accessibilityRole && 'img'}
    {...getLook(style, 'box', () => [styles.box$raw, style])}
  >
    {children}
  </div>
);
