import type { Token } from 'marked';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Elements without text for the member, or with controls that are useless in a message. */
const DROPPED =
  /<(script|style|head|title|template|noscript|iframe|object|svg|select|textarea|button)\b[^]*?(<\/\1\s*>|$)/gi;
const COMMENTS = /<!--[^]*?(-->|$)/g;
const PIECES = /<(\/?)([a-z][a-z\d]*)((?:"[^"<]*"|'[^'<]*'|[^'"<>])*)>|[^<]+|</gi;
const ATTRIBUTE = /([a-z-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi;
const HEADING = /^h[1-6]$/;
const HIDDEN = /display\s*:\s*none/i;

const LINE_TAGS = new Set(
  'a abbr b big cite code del em font i ins label mark q s small span strong sub sup u'.split(' '),
);
const VOID_TAGS = new Set('area base br col embed hr img input link meta source track wbr'.split(' '));
const EMPHASIS: Record<string, 'strong' | 'em'> = { b: 'strong', strong: 'strong', em: 'em', i: 'em', cite: 'em' };

type Attributes = Record<string, string | undefined>;
type Element = { tag: string; attributes: Attributes };
type Item = { tokens: Token[] };

const readAttributes = (text: string): Attributes =>
  Object.fromEntries(
    [...text.matchAll(ATTRIBUTE)].map(([, name = '', ...values]) => [
      name.toLowerCase(),
      decodeHtmlEntities(values.find((value) => value !== undefined) ?? ''),
    ]),
  );

const isBlank = ({ type, text }: Token & { text?: string }) =>
  type === 'br' || (type === 'text' && !text?.replace(/&nbsp;|\s/g, ''));

/** Tracking pixels, which only report to the sender that the message was opened. */
const isTracker = ({ width, height }: Attributes) => [width, height].some((size) => size && parseFloat(size) < 3);

/** Markdown tokens have more fields than the renderer needs. */
const token = (fields: { type: string } & Record<string, unknown>) => ({ raw: '', ...fields }) as Token;

/**
 * Converts a message to Markdown tokens: headings, paragraphs, lists, emphasis, images and links. Of everything else,
 * at most the text is kept: a message can neither run nor load anything else.
 */
export function readHtml(html: string): Token[] {
  const blocks: Token[] = [];
  let open: Element[] = [];
  /** The open lists, innermost last, with their items so far. */
  const lists: Item[][] = [];
  let line: Token[] = [];

  const find = (matches: (tag: string) => boolean) => open.findLast(({ tag }) => matches(tag));
  const getTarget = () => lists.at(-1)?.at(-1)?.tokens ?? blocks;

  function endLine() {
    while (line.length && isBlank(line.at(-1)!)) line.pop();
    const tokens = line;
    line = [];
    if (!tokens.length) return;
    const depth = Number(find((tag) => HEADING.test(tag))?.tag[1]);
    // Only paragraphs can contain images.
    if (tokens.some(({ type }) => type === 'image')) getTarget().push(token({ type: 'paragraph', tokens }));
    else if (depth) getTarget().push(token({ type: 'heading', depth, tokens }));
    else getTarget().push(token({ type: lists.length ? 'text' : 'paragraph', tokens }));
  }

  function write(text: string) {
    const isStart = !line.length || line.at(-1)?.type === 'br';
    const collapsed = text.replace(/\s+/g, ' ');
    const words = isStart ? collapsed.trimStart() : collapsed;
    if (!words) return;
    let written = token({ type: 'text', text: words });
    const kinds = new Set(open.map(({ tag }) => EMPHASIS[tag]));
    for (const kind of ['em', 'strong'] as const) {
      if (kinds.has(kind)) written = token({ type: kind, tokens: [written] });
    }
    const anchor = find((tag) => tag === 'a');
    const last = line.at(-1) as (Token & { anchor?: Element; tokens?: Token[] }) | undefined;
    if (!anchor?.attributes.href) line.push(written);
    // A link with emphasised words in it stays one link.
    else if (last?.anchor === anchor) last.tokens?.push(written);
    else line.push(token({ type: 'link', href: anchor.attributes.href, anchor, tokens: [written] }));
  }

  function addImage({ src, alt = '', ...size }: Attributes) {
    if (!src || isTracker(size)) return;
    line.push(token({ type: 'image', href: src, text: alt }));
    // Images can't be pressed here, so their link follows as text.
    const target = find((tag) => tag === 'a')?.attributes.href;
    if (target) write(alt || target.replace(/^\w+:\/*|[/?#].*$/g, ''));
  }

  function begin(element: Element) {
    const { tag, attributes } = element;
    if (tag === 'br') return void (line.length && line.push(token({ type: 'br' })));
    if (tag === 'img') return addImage(attributes);
    if (!LINE_TAGS.has(tag)) endLine();
    if (VOID_TAGS.has(tag)) return;
    if (tag === 'ul' || tag === 'ol') {
      const items: Item[] = [];
      getTarget().push(token({ type: 'list', ordered: tag === 'ol', start: attributes.start ?? 1, items }));
      lists.push(items);
    }
    if (tag === 'li') lists.at(-1)?.push({ tokens: [] });
    open.push(element);
  }

  function end(tag: string) {
    const index = open.findLastIndex((element) => element.tag === tag);
    if (index < 0) return;
    if (!LINE_TAGS.has(tag)) endLine();
    // Also closes the elements that were left open inside it.
    for (const closed of open.slice(index)) if (closed.tag === 'ul' || closed.tag === 'ol') lists.pop();
    open = open.slice(0, index);
  }

  for (const [piece, slash, name, rest = ''] of html.replace(COMMENTS, '').replace(DROPPED, '').matchAll(PIECES)) {
    const isHidden = open.some(({ attributes }) => HIDDEN.test(attributes.style ?? ''));
    const tag = name?.toLowerCase();
    if (!tag) {
      if (!isHidden) write(piece);
    } else if (slash) end(tag);
    else if (!isHidden || !VOID_TAGS.has(tag)) begin({ tag, attributes: readAttributes(rest) });
  }
  endLine();
  return blocks;
}
