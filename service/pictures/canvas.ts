import { Resvg } from '@resvg/resvg-js';

import type { Shape } from './shapes';

/** "#rrggbb", or two for a gradient from the top of the shape to its bottom. */
type Colour = string | readonly [top: string, bottom: string];

type Line = { y: number; size: number; width: number; colour: string };

/** Drawn as SVG, but sent as PNG: SVG pictures slow down scrolling in browsers. */
export type Canvas = {
  fill(shape: Shape, colour: Colour, opacity?: number): void;
  /** Writes a centred line in capitals, scaled down if it may be wider than `width`. */
  write(text: string, line: Line): void;
  /** Draws into a scaled area. */
  inset(left: number, top: number, scale: number, draw: () => void): void;
  toPng(): Buffer;
};

const round = (value: number) => Math.round(value * 10) / 10;

const toPath = (shape: Shape) =>
  shape.map((outline) => `M${outline.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}Z`).join('');

const escape = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const FONT = {
  fontFiles: [require.resolve('@expo-google-fonts/lora/600SemiBold/Lora_600SemiBold.ttf')],
  loadSystemFonts: false,
  defaultFontFamily: 'Lora SemiBold',
};

/** Mean width of a capital and the space after it, in ems. */
const LETTER_WIDTH = 0.84;

export function createCanvas({ width, height }: { width: number; height: number }): Canvas {
  const parts: string[] = [];
  return {
    fill(shape, colour, opacity = 1) {
      let paint = colour;
      if (typeof paint !== 'string') {
        const id = `g${parts.length}`;
        const [top, bottom] = paint;
        const stops = `<stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/>`;
        parts.push(`<linearGradient id="${id}" x2="0" y2="1">${stops}</linearGradient>`);
        paint = `url(#${id})`;
      }
      parts.push(`<path d="${toPath(shape)}" fill="${paint}" fill-opacity="${opacity}"/>`);
    },
    write(text, { y, size, width: space, colour }) {
      const em = round(size * Math.min(1, space / (text.length * size * LETTER_WIDTH)));
      parts.push(
        `<text x="${width / 2}" y="${y}" fill="${colour}" font-size="${em}" ` +
          `letter-spacing="${round(em * 0.08)}" text-anchor="middle">${escape(text.toUpperCase())}</text>`,
      );
    },
    inset(left, top, scale, draw) {
      parts.push(`<g transform="translate(${left} ${top}) scale(${scale})">`);
      draw();
      parts.push('</g>');
    },
    toPng() {
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${parts.join('')}</svg>`;
      return new Resvg(svg, { font: FONT }).render().asPng();
    },
  };
}
