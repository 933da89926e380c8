import type { MarkedToken, Token } from 'marked';
import { use, type ReactNode } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { isOpenableLink } from '@/utils/links';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { MAX_FONT_SCALE } from '../text/layout';
import { MarkdownContext } from './MarkdownContext';
import { markdownStyles } from './markdownStyles';

type LinkProps = { target: string; children: ReactNode };

function MarkdownLink({ target, children }: LinkProps) {
  const { pressLink } = use(MarkdownContext);
  // In browsers `href` makes the link focusable and shows its target; presses are still handled by the app.
  const anchor = { href: isOpenableLink(target) ? target : '#' };
  return (
    <Text
      {...anchor}
      accessibilityRole="link"
      onPress={(event) => {
        event.preventDefault();
        pressLink(target);
      }}
      style={markdownStyles.link}
    >
      {children}
    </Text>
  );
}

const LINE_BREAK = /^<br\s*\/?>$/i;

function renderInline(token: Token, index: number): ReactNode {
  const inline = token as MarkedToken;
  switch (inline.type) {
    case 'strong':
    case 'em':
    case 'del':
      return (
        <Text key={index} style={markdownStyles[inline.type]}>
          {inline.tokens.map(renderInline)}
        </Text>
      );
    case 'link':
      return (
        <MarkdownLink key={index} target={inline.href}>
          {inline.tokens.map(renderInline)}
        </MarkdownLink>
      );
    case 'codespan':
      return (
        <Text key={index} style={markdownStyles.codespan}>
          {inline.text}
        </Text>
      );
    case 'br':
      return '\n';
    case 'html':
      return LINE_BREAK.test(inline.text) ? '\n' : null;
    case 'text':
      return inline.tokens ? inline.tokens.map(renderInline) : decodeHtmlEntities(inline.text);
    case 'escape':
      return inline.text;
    // Alt text: the image may not be loaded, or isn't directly in a paragraph.
    case 'image':
      return decodeHtmlEntities(inline.text);
    default:
      return null;
  }
}

type MarkdownLinesProps = { tokens: readonly Token[]; style?: StyleProp<TextStyle>; isHeader?: boolean };

/** Renders inline Markdown, such as bold words and links, in a single `Text`. */
export function MarkdownLines({ tokens, style, isHeader = false }: MarkdownLinesProps) {
  const { bodyStyle } = use(MarkdownContext);
  return (
    <Text
      accessibilityRole={isHeader ? 'header' : undefined}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      style={[bodyStyle, style]}
    >
      {tokens.map(renderInline)}
    </Text>
  );
}
