import type { Token } from 'marked';

import { readHtml } from './readHtml';

type Part = Omit<Token, 'depth'> & {
  tokens?: Part[];
  items?: Part[];
  text?: string;
  href?: string;
  depth?: number | string;
  width?: number | string;
};

/** Short notation for a token: "heading2(text)". */
const show = ({ type, depth = '', width = '', href = '', tokens, items, text = '' }: Part): string =>
  type === 'text' && !tokens
    ? text
    : `${type ?? 'item'}${depth}${width}${href && `[${href}]`}(${(tokens ?? items)?.map(show).join('') ?? text})`;

const read = (html: string) => readHtml(html).map((token) => show(token as Part));

it.each([
  [
    'a heading and emphasis',
    '<h2>Hi</h2>\n<p>So <b>bold</b>, <em>so <i>free</i></em></p>',
    ['heading2(Hi)', 'paragraph(So strong(bold), em(so )em(free))'],
  ],
  [
    'a sentence with uncommon elements',
    '<details><summary>Dinner</summary>At <time>8 pm</time> in <x:City>Norwich</x:City>.</details>',
    ['paragraph(Dinner)', 'paragraph(At 8 pm in Norwich.)'],
  ],
  [
    'indented elements, without double spaces',
    '<p>\n Order\n <a href="https://a.example">\n 12345\n </a>\n has shipped</p>',
    ['paragraph(Order link[https://a.example](12345 )has shipped)'],
  ],
  [
    'struck prices',
    '<p><s>$24</s> $18, <span style="text-decoration:line-through">$9</span> $7</p>',
    ['paragraph(del($24) $18, del($9) $7)'],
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
    'a button, if it is in a link',
    '<a href="https://a.example/yes"><button>Accept</button></a><button>Close</button>',
    ['paragraph(link[https://a.example/yes](Accept))'],
  ],
  [
    'a linked picture',
    '<a href="https://a.example/shop"><img src=https://a.example/p.png width=600 alt="Our shop"></a>',
    ['paragraph(image[https://a.example/p.png](Our shop))', 'paragraph(link[https://a.example/shop](Our shop))'],
  ],
  [
    'a linked picture with a caption',
    '<a href="https://a.example/w"><img src="https://a.example/w.png" alt="Rosé"><br>Rosé</a>',
    ['paragraph(image[https://a.example/w.png](Rosé))', 'paragraph(link[https://a.example/w](Rosé))'],
  ],
  [
    'icons',
    '<img src="https://a.example/i.png" width="32"><img src="https://a.example/j.png" style="width:24px; height:24px">',
    ['paragraph(image32[https://a.example/i.png]())', 'paragraph(image24[https://a.example/j.png]())'],
  ],
  [
    'a table, with a line for each row of short cells',
    '<table><tr><td>&nbsp;</td><td>\n Rosé 2021\n </td> <td></td><td>6<br><br></td></tr><tr><td><p>Left</p></td><td>Right</td></tr></table>',
    ['paragraph(Rosé 2021 \u20036)', 'paragraph(Left)', 'paragraph(Right)'],
  ],
  [
    'addresses beside each other',
    '<table><tr><td>Hollis Vane<br>Norwich</td><td>Imke Larkholt<br>Eugene</td></tr></table>',
    ['paragraph(Hollis Vanebr()Norwich)', 'paragraph(Imke Larkholtbr()Eugene)'],
  ],
  ['an emoji of the service', '<p>Cheers &#55356;&#57207;</p>', ['paragraph(Cheers 🍷)']],
  ['unclosed tags', '<h2>One<p>Two <a hr', ['heading2(One)', 'heading2(Two )']],
  [
    'what mail editors write',
    `<!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0 Strict//EN" "x.dtd"><html><head><title>Sale</title></head><body>
     <!--[if mso]><table><tr><td>Old<![endif]--><![if !mso]>Now <script>let a = '<p>'</script>&rarr; <a href="#">10&nbsp;&percnt;</a><![endif]>
     </body></html>`,
    ['paragraph(Now → link[#](10\u00a0%))'],
  ],
])('reads %s', (_, html, blocks) => {
  expect(read(html)).toEqual(blocks);
});

it.each([
  '<script>alert("<p>1</p>")</script><style>p { color: red }</style><!-- <p>2</p> -->',
  '<div style="display: none">For the list of mails <b>only</b></div><p>&nbsp;</p>',
  '<img src="https://a.example/seen.gif" width="1" height="1"><iframe src="https://a.example">3',
  '<img src="https://a.example/seen.gif" style="display:block;height:1px;max-width:100%">',
  '',
])('returns no tokens for %s', (html) => {
  expect(read(html)).toEqual([]);
});

it.each(['<a "', '<div>', '<b>x'])('reads a message of countless %s in time', (part) => {
  // Not the time that passes: the computer may be busy.
  const start = process.cpuUsage();
  readHtml(part.repeat(20_000));
  expect(process.cpuUsage(start).user).toBeLessThan(4_000_000);
});
