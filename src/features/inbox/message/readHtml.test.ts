import type { Token } from 'marked';

import { readHtml } from './readHtml';

type Part = Omit<Token, 'depth'> & {
  tokens?: Part[];
  items?: Part[];
  text?: string;
  href?: string;
  depth?: number | string;
};

/** Short notation for a token: "heading2(text)". */
const show = ({ type, depth = '', href = '', tokens, items, text = '' }: Part): string =>
  type === 'text' && !tokens
    ? text
    : `${type ?? 'item'}${depth}${href && `[${href}]`}(${(tokens ?? items)?.map(show).join('') ?? text})`;

const read = (html: string) => readHtml(html).map((token) => show(token as Part));

it.each([
  [
    'a heading and emphasis',
    '<h2>Hi</h2>\n<p>So <b>bold</b>, <em>so <i>free</i></em></p>',
    ['heading2(Hi)', 'paragraph(So strong(bold), em(so )em(free))'],
  ],
  [
    'lists in lists',
    '<ol><li>One<ul><li>a<li>b</ul><li>Two</ol>End',
    ['list(item(text(One)list(item(text(a))item(text(b))))item(text(Two)))', 'paragraph(End)'],
  ],
  [
    'a link around a block, with emphasis',
    '<a href="https://a.example/?x=1&amp;y=2"><div>Go <b>now</b></div></a>',
    ['paragraph(link[https://a.example/?x=1&y=2](Go strong(now)))'],
  ],
  [
    'a linked picture',
    '<a href="https://a.example/shop"><img src=https://a.example/p.png alt="Our shop"></a>',
    ['paragraph(image[https://a.example/p.png](Our shop)link[https://a.example/shop](Our shop))'],
  ],
  [
    'cells of a table',
    '<table><tr><td>Left</td><td>Right<br><br></td></tr></table>',
    ['paragraph(Left)', 'paragraph(Right)'],
  ],
  ['unclosed tags', '<p>One<p>Two <b', ['paragraph(One)', 'paragraph(Two <b)']],
])('reads %s', (_, html, blocks) => {
  expect(read(html)).toEqual(blocks);
});

it.each([
  '<script>alert("<p>1</p>")</script><style>p { color: red }</style><!-- <p>2</p> -->',
  '<div style="display: none">For the list of mails <b>only</b></div><p>&nbsp;</p>',
  '<img src="https://a.example/seen.gif" width="1" height="1"><iframe src="https://a.example">3',
  '',
])('returns no tokens for %s', (html) => {
  expect(read(html)).toEqual([]);
});

it("doesn't hang on HTML that is crafted to parse slowly", () => {
  // Not the time that passes: the computer may be busy.
  const start = process.cpuUsage();
  readHtml('<a "'.repeat(50_000));
  expect(process.cpuUsage(start).user).toBeLessThan(4_000_000);
});
