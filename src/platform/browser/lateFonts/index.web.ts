import { Asset } from 'expo-asset';

import type { BringLostFonts, GiveUpOnFonts } from './types';

/** With poor reception they take longer than all else. Browsers draw a text anew when its font has come. */
export const giveUpOnFonts: GiveUpOnFonts = (run) => {
  const timer = setTimeout(run, 500);
  return () => clearTimeout(timer);
};

const RETRY_MS = 5000;

/** Browsers ask for a font only once: without that of the icons, boxes would stand in their place until a reload. */
export const bringLostFonts: BringLostFonts = (fonts) => {
  const bring = (family: string, font: number) =>
    setTimeout(() => {
      const face = new FontFace(family, `url(${Asset.fromModule(font).uri})`);
      face.load().then(
        () => document.fonts.add(face),
        () => bring(family, font),
      );
    }, RETRY_MS);

  document.fonts.addEventListener('loadingerror', ({ fontfaces }) => {
    for (const { family } of fontfaces) {
      // Some browsers give it in quotes.
      const name = family.replaceAll('"', '');
      const font = fonts[name];
      if (font !== undefined) bring(name, font);
    }
  });
};
