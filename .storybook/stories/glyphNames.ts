import { QuorvelIconSet } from '@/design-system/icons/QuorvelIconSet';

export const glyphNames = Object.keys(QuorvelIconSet.glyphMap).sort((a, b) => a.localeCompare(b));
