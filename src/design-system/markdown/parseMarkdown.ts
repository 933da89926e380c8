import { Marked } from 'marked';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

// By default, single tildes strike text through, too. The assistant writes "~$20 (~€18)".
const parser = new Marked({ tokenizer: { del: (source) => (source.startsWith('~~') ? false : undefined) } });

export function parseMarkdown(source: string) {
  const tokens = parser.lexer(source);
  // The parser leaves the URLs of links and pictures as they are, for a browser to decode.
  void parser.walkTokens(tokens, (token) => {
    if (token.type === 'link' || token.type === 'image') token.href = decodeHtmlEntities(token.href as string);
  });
  return tokens;
}
