// Builds the icon font from the table of its glyphs. An SVG in assets/icons/ takes precedence over the one in the open
// icon set. These SVGs need filled outlines, because fonts support neither strokes nor the even-odd rule.
import fs from 'node:fs';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

const TABLE = 'src/design-system/icons/selection.json';
const FONT = 'assets/fonts/QuorvelIcons.ttf';
const ICON_SET = 'node_modules/@phosphor-icons/core/assets';

const SET_NAMES = {
  BookMark: 'Bookmark',
  Facebook: 'FacebookLogo',
  Instagram: 'InstagramLogo',
  LinkedIn: 'LinkedinLogo',
  Twitter: 'TwitterLogo',
};

function findDrawing(name) {
  const own = `assets/icons/${name}.svg`;
  if (fs.existsSync(own)) return own;

  const [, stem, weight = 'Regular'] = (SET_NAMES[name] ?? name).match(/^(.+?)(Bold|Fill)?$/);
  const words = stem.replace(/(?!^)[A-Z]/g, '-$&').toLowerCase();
  const file = weight === 'Regular' ? words : `${words}-${weight.toLowerCase()}`;
  return `${ICON_SET}/${weight.toLowerCase()}/${file}.svg`;
}

const glyphs = JSON.parse(fs.readFileSync(TABLE, 'utf8')).icons.map(({ properties: { name, code } }) => ({
  name,
  unicode: [String.fromCodePoint(code)],
  drawing: fs.readFileSync(findDrawing(name), 'utf8'),
}));

// The icon component renders "?" for an unknown name, such as one in a message for a newer app: this leaves it blank.
const blank = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><path d="M0 0Z"/></svg>';

const font = new SVGIcons2SVGFontStream({
  fontName: 'QuorvelIcons',
  fontHeight: 1024,
  descent: 64,
  normalize: true,
  log() {},
});
const svgFont = text(font);
for (const { drawing, ...metadata } of [...glyphs, { name: 'Unknown', unicode: ['?'], drawing: blank }]) {
  font.write(Object.assign(Readable.from([drawing]), { metadata }));
}
font.end();

// A fixed timestamp, so that every run writes the same file.
fs.writeFileSync(FONT, svg2ttf(await svgFont, { ts: 0 }).buffer);
