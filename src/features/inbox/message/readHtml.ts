import { Parser } from 'htmlparser2';
import type { Token } from 'marked';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

const listTags = (tags: string) => new Set(tags.split(' '));

/** Elements without text for the member, or with controls that are useless in a message. */
const DROPPED = listTags('script style head title template noscript iframe object svg select textarea button');
/** All other elements are inline, unknown ones too. */
const BLOCKS = listTags(
  'address article aside blockquote body caption center dd details div dl dt fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr legend li main nav ol p pre section summary table tbody tfoot thead tr ul',
);
const STRONG = listTags('b strong');
const EMPHASIZED = listTags('i em cite');
const STRUCK = listTags('s strike del');
/** On the smallest phones. */
const NARROWEST_TEXT = 280;
const HEADING = /^h[1-6]$/;
const HIDDEN = /display\s*:\s*none/i;
const LINE_THROUGH = /line-through/i;
const LONG_CELL = /\n|.{60}/;
/** The service writes an emoji as two entities, which the parser would take for invalid characters. */
const EMOJI_HALF = /&#5[5-7]\d{3};/g;

type Attributes = Record<string, string>;
type Link = {
  href?: string;
  /** Shown if the link contains only images. */
  name?: string;
};
/** An open element with its text so far, and what that inherits from the elements around it. */
type Element = {
  tag: string;
  text: string;
  isDropped?: boolean;
  isStrong?: boolean;
  isEmphasized?: boolean;
  isStruck?: boolean;
  depth?: number;
  link?: Link;
};
type Item = { tokens: Token[] };

const isBlank = ({ type, text }: Token & { text?: string }) => type === 'br' || (type === 'text' && !text?.trim());

/** Tracking pixels, which only report to the sender that the message was opened. */
const isTracker = ({ width, height, style = '' }: Attributes) =>
  [width, height].some((size) => size && parseFloat(size) < 3) ||
  /(^|[;\s])(width|height)\s*:\s*[0-2](px|;|$)/i.test(style);

/** Icons and logos keep their size, other images become as wide as the text. */
function getIconWidth({ width = '', style = '' }: Attributes) {
  const [, pixels] = /(?:^|[;\s])width\s*:\s*(\d+)px/i.exec(style) ?? /^(\d+)(px)?$/.exec(width) ?? [];
  return Number(pixels) < NARROWEST_TEXT ? Number(pixels) : undefined;
}

/** Markdown tokens have more fields than the renderer needs. */
const token = (fields: { type: string } & Record<string, unknown>) => ({ raw: '', ...fields }) as Token;

/**
 * Converts a message to Markdown tokens: headings, paragraphs, lists, emphasis, images and links. Of everything else,
 * at most the text is kept: a message can neither run nor load anything else.
 */
export function readHtml(html: string): Token[] {
  const blocks: Token[] = [];
  const open: Element[] = [{ tag: '', text: '' }];
  /** The open lists, innermost last, with their items so far. */
  const lists: Item[][] = [];
  let line: Token[] = [];
  let lastText = '';

  const getElement = () => open.at(-1)!;
  const getTarget = () => lists.at(-1)?.at(-1)?.tokens ?? blocks;

  function endLine() {
    const tokens = line.slice(0, line.findLastIndex((part) => !isBlank(part)) + 1);
    line = [];
    if (!tokens.length) return;
    const { depth } = getElement();
    if (depth) getTarget().push(token({ type: 'heading', depth, tokens }));
    else getTarget().push(token({ type: lists.length ? 'text' : 'paragraph', tokens }));
  }

  function write(text: string) {
    const { isStrong, isEmphasized, isStruck, link } = getElement();
    const isStart = !line.length || line.at(-1)?.type === 'br';
    // Browsers collapse a space before a link and one at its start.
    const superfluous = isStart ? /^\s+/ : /[ \u2003]$/.test(lastText) ? /^ / : '';
    const words = text.replace(/[ \t\r\n\f]+/g, ' ').replace(superfluous, '');
    if (!words) return;
    lastText = words;
    getElement().text += words;
    let written = token({ type: 'text', text: words });
    if (isEmphasized) written = token({ type: 'em', tokens: [written] });
    if (isStrong) written = token({ type: 'strong', tokens: [written] });
    if (isStruck) written = token({ type: 'del', tokens: [written] });
    const last = line.at(-1) as (Token & { link?: Link; tokens?: Token[] }) | undefined;
    if (!link?.href) line.push(written);
    // A link with emphasised words in it stays one link.
    else if (last?.link === link) last.tokens?.push(written);
    else line.push(token({ type: 'link', href: link.href, link, tokens: [written] }));
  }

  function addImage({ src, alt = '', ...size }: Attributes) {
    endLine();
    const image = token({ type: 'image', href: src, text: alt, width: getIconWidth(size) });
    // Only paragraphs can contain images.
    getTarget().push(token({ type: 'paragraph', tokens: [image] }));
    const { link } = getElement();
    if (link?.href) link.name ||= alt.trim() || link.href.replace(/^\w+:\/*|[/?#].*$/g, '');
  }

  const parser = new Parser({
    ontext(text) {
      if (!getElement().isDropped) write(text);
    },
    onopentag(tag, attributes) {
      const outer = getElement();
      // A button in a link is only a name for it.
      const isUseless = DROPPED.has(tag) && !(tag === 'button' && outer.link);
      const isDropped = outer.isDropped || isUseless || HIDDEN.test(attributes.style ?? '');
      if (!isDropped && BLOCKS.has(tag)) endLine();
      open.push({
        tag,
        text: tag === 'br' ? '\n' : '',
        isDropped,
        isStrong: outer.isStrong || STRONG.has(tag),
        isEmphasized: outer.isEmphasized || EMPHASIZED.has(tag),
        isStruck: outer.isStruck || STRUCK.has(tag) || LINE_THROUGH.test(attributes.style ?? ''),
        depth: HEADING.test(tag) ? Number(tag[1]) : outer.depth,
        link: tag === 'a' ? { href: attributes.href } : outer.link,
      });
      if (isDropped) return;
      if (tag === 'br' && line.length) line.push(token({ type: 'br' }));
      if (tag === 'img' && attributes.src && !isTracker(attributes)) addImage(attributes);
      if (tag === 'li') lists.at(-1)?.push({ tokens: [] });
      if (tag === 'ul' || tag === 'ol') {
        const items: Item[] = [];
        getTarget().push(token({ type: 'list', ordered: tag === 'ol', start: attributes.start ?? 1, items }));
        lists.push(items);
      }
    },
    onclosetag(tag) {
      const element = getElement();
      // A tag that the message ends in is closed, but was never opened.
      if (element.tag !== tag) return;
      const { isDropped, link } = element;
      if (!isDropped && BLOCKS.has(tag)) endLine();
      // Images can't be pressed here, so the name of their link follows.
      if (tag === 'a' && link?.name && !element.text.trim()) write(link.name);
      open.pop();
      if (isDropped) return;
      getElement().text += element.text;
      if (tag === 'ul' || tag === 'ol') lists.pop();
      if (tag !== 'td' && tag !== 'th') return;
      // Addresses and columns of text are separate paragraphs.
      if (LONG_CELL.test(element.text.trim())) endLine();
      // Wider than a space: "Harrowmead Rosé 2021  6  €108".
      else if (element.text.trim()) write('\u2003');
    },
  });
  parser.end(html.replace(EMOJI_HALF, (entity) => decodeHtmlEntities(entity)));
  endLine();
  return blocks;
}
