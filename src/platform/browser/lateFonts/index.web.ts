import { Asset } from 'expo-asset';

import type { BringLostFonts, GiveUpOnFonts } from './types';

/** With poor reception they take longer than all else. Browsers draw a text anew when its font has come. */
export const giveUpOnFonts: GiveUpOnFonts = (run) => {
  const timer = setTimeout(run, 500);
  return () => clearTimeout(timer);
};

const FIRST_PAUSE_MS = 5000;

/**
 * Browsers ask for a font only once: without that of the icons, boxes would stand in their place until a reload. Some
 * networks block fonts for good, so each try waits twice as long as the last.
 */
export const bringLostFonts: BringLostFonts = (fonts) => {
  const lost = new Set<string>();
  const bring = (family: string, pause: number) =>
    setTimeout(() => {
      const face = new FontFace(family, `url(${Asset.fromModule(fonts[family]!).uri})`);
      face.load().then(
        () => document.fonts.add(face),
        () => bring(family, 2 * pause),
      );
    }, pause);

  document.fonts.addEventListener('loadingerror', ({ fontfaces }) => {
    for (const { family } of fontfaces) {
      // Some browsers give it in quotes.
      const name = family.replaceAll('"', '');
      // Browsers tell of the same loss again with each new text in that font.
      if (lost.has(name) || !(name in fonts)) continue;
      lost.add(name);
      bring(name, FIRST_PAUSE_MS);
    }
  });
};
