import type { MarkedToken, Token, Tokens } from 'marked';
import { Fragment, use, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import { MAX_FONT_SCALE } from '../text/layout';
import { TextScale } from '../text/TextScale';
import { MarkdownContext } from './MarkdownContext';
import { MarkdownImage } from './MarkdownImage';
import { MarkdownLines } from './MarkdownLines';
import { markdownStyles } from './markdownStyles';
import { MarkdownTable } from './MarkdownTable';

const HEADINGS = ['heading1', 'heading2', 'heading3', 'heading4', 'heading5', 'heading6'] as const;

/** Images are separate blocks: not all platforms render them within a text. */
function Paragraph({ tokens }: { tokens: readonly Token[] }) {
  const { canLoadPicture } = use(MarkdownContext);
  const image = tokens.findIndex((token) => token.type === 'image' && canLoadPicture((token as Tokens.Image).href));
  if (image < 0) return <MarkdownLines style={markdownStyles.paragraph} tokens={tokens} />;
  const { href, text, width } = tokens[image] as Tokens.Image & { width?: number };
  return (
    <>
      {image > 0 && <Paragraph tokens={tokens.slice(0, image)} />}
      <MarkdownImage url={href} description={text} width={width} />
      {image < tokens.length - 1 && <Paragraph tokens={tokens.slice(image + 1)} />}
    </>
  );
}

function List({ items, ordered, start }: Tokens.List) {
  const { bodyStyle } = use(MarkdownContext);
  const getMarker = ({ task, checked }: Tokens.ListItem, index: number) => {
    if (task) return checked ? '☑' : '☐';
    return ordered ? `${Number(start || 1) + index}.` : '•';
  };
  return (
    <View style={markdownStyles.list}>
      {items.map((item, index) => (
        <View key={index} style={markdownStyles.listItem}>
          <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[bodyStyle, markdownStyles.listMarker]}>
            {getMarker(item, index)}
          </Text>
          <View style={markdownStyles.listContent}>
            <MarkdownBlocks tokens={item.tokens} />
          </View>
        </View>
      ))}
    </View>
  );
}

const TAGS = /<[^>]*>/g;

function renderBlock(token: Token, index: number): ReactNode {
  const block = token as MarkedToken;
  switch (block.type) {
    case 'heading':
      return (
        <MarkdownLines key={index} isHeader style={markdownStyles[HEADINGS[block.depth - 1]!]} tokens={block.tokens} />
      );
    case 'paragraph':
      return <Paragraph key={index} tokens={block.tokens} />;
    case 'text':
      return <MarkdownLines key={index} tokens={[block]} />;
    case 'list':
      return <List key={index} {...block} />;
    case 'table':
      return <MarkdownTable key={index} {...block} />;
    case 'blockquote':
      return (
        <View key={index} style={markdownStyles.blockquote}>
          <MarkdownBlocks tokens={block.tokens} />
        </View>
      );
    case 'code':
      return (
        <Text key={index} maxFontSizeMultiplier={MAX_FONT_SCALE} style={markdownStyles.code}>
          {block.text}
        </Text>
      );
    case 'html':
      return (
        <MarkdownLines key={index} tokens={[{ ...block, type: 'text', text: block.text.replace(TAGS, '').trim() }]} />
      );
    case 'hr':
      return <View key={index} style={markdownStyles.hr} />;
    default:
      return null;
  }
}

export const MarkdownBlocks = ({ tokens }: { tokens: readonly Token[] }) => (
  <Fragment key={use(TextScale)}>{tokens.map(renderBlock)}</Fragment>
);
