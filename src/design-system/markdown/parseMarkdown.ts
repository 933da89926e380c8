import { Marked } from 'marked';

// By default, single tildes strike text through, too. The assistant writes "~$20 (~€18)".
const parser = new Marked({ tokenizer: { del: (source) => (source.startsWith('~~') ? false : undefined) } });

export const parseMarkdown = (source: string) => parser.lexer(source);
