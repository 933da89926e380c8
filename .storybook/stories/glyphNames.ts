import { glyphs } from '@/design-system/icons/QuorvelIconSet';

export const glyphNames = [...glyphs.keys()].sort((a, b) => a.localeCompare(b));
