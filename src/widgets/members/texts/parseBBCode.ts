const BB_CODE_TAGS = ['b', 'code', 'i', 'img', 'list', 'quote', 'url', '*'] as const;
type BBCodeTag = (typeof BB_CODE_TAGS)[number];

export type BBCodeNode = string | BBCodeElement;
export type BBCodeElement = {
  tag: BBCodeTag;
  /** The text after the "=" of the opening tag. */
  value?: string;
  /** Empty for "*", which only marks the start of a list item. */
  content: BBCodeNode[];
};

type OpenElement = BBCodeElement & { source: string };

const TAGS = /\[(\/?)([a-z]+|\*)(?:=([^\]]*))?\]/gi;

const isKnown = (name: string): name is BBCodeTag => (BB_CODE_TAGS as readonly string[]).includes(name);

/** Parses a member's text. Unknown and incomplete tags stay in it as typed. */
export function parseBBCode(typed: string): BBCodeNode[] {
  // The website separates lines by "\r\n".
  const text = typed.replaceAll('\r\n', '\n');
  const root: BBCodeNode[] = [];
  const open: OpenElement[] = [];
  let end = 0;

  const add = (...nodes: BBCodeNode[]) => {
    const content = open.at(-1)?.content ?? root;
    for (const node of nodes) {
      const last = content.at(-1);
      if (typeof node === 'string' && typeof last === 'string') content[content.length - 1] = last + node;
      else if (node !== '') content.push(node);
    }
  };
  const addAsText = () => {
    const { source, content } = open.pop()!;
    add(source, ...content);
  };

  for (const match of text.matchAll(TAGS)) {
    const [source, slash, typedName = '', value] = match;
    const tag = typedName.toLowerCase();
    const isUnopened = slash && tag !== '*' && !open.some((element) => element.tag === tag);
    if (!isKnown(tag) || isUnopened) continue;

    add(text.slice(end, match.index));
    end = match.index + source.length;
    if (tag === '*') {
      if (!slash) add({ tag, content: [] });
    } else if (!slash) {
      open.push({ tag, source, value: value?.replace(/^(["'])(.*)\1$/, '$2'), content: [] });
    } else {
      while (open.at(-1)!.tag !== tag) addAsText();
      const { source: _, ...element } = open.pop()!;
      add(element);
    }
  }
  add(text.slice(end));
  while (open.length) addAsText();
  return root;
}

export const getPlainBBCode = (nodes: BBCodeNode[]): string =>
  nodes.map((node) => (typeof node === 'string' ? node : getPlainBBCode(node.content))).join('');

/** The items of a list with their content. Content before the first item isn't an item. */
export function getListItems(content: BBCodeNode[]): { isItem: boolean; content: BBCodeNode[] }[] {
  const items: { isItem: boolean; content: BBCodeNode[] }[] = [];
  for (const node of content) {
    const isStarredText = typeof node === 'string' && node.startsWith('*');
    const current = items.at(-1);
    if (isStarredText) items.push({ isItem: true, content: [node.slice(1)] });
    else if (typeof node !== 'string' && node.tag === '*') items.push({ isItem: true, content: [] });
    else if (current?.isItem) current.content.push(node);
    else items.push({ isItem: false, content: [node] });
  }
  return items;
}
