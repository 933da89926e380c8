import type { MarkedToken, Token, Tokens } from 'marked';

import { parseMarkdown } from './parseMarkdown';

const readAll = (tokens: readonly Token[] = []): string => tokens.map(read).join('');

const readRow = (cells: readonly Tokens.TableCell[]) => cells.map(({ tokens }) => readAll(tokens)).join(', ');

function read(token: Token): string {
  const known = token as MarkedToken;
  switch (known.type) {
    case 'table':
      return `${[known.header, ...known.rows].map(readRow).join('\n')}\n`;
    case 'list':
      return known.items.map(({ tokens }) => `\n${readAll(tokens)}\n`).join('');
    case 'heading':
    case 'paragraph':
    case 'blockquote':
      return `${readAll(known.tokens)}\n`;
    case 'br':
      return '\n';
    case 'checkbox':
    case 'html':
    case 'def':
    case 'hr':
    case 'space':
      return '';
    default:
      return 'tokens' in known && known.tokens ? readAll(known.tokens) : known.text;
  }
}

/** Plain text of a Markdown source, for screen readers. */
export const readMarkdown = (source: string) => readAll(parseMarkdown(source)).replace(/\n+/g, '\n').trim();
