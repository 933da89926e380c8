import { glyphMap } from '@/design-system/icons/QuorvelIconSet';

export const glyphNames = [...glyphMap.keys()].sort((a, b) => a.localeCompare(b));
