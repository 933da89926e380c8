import { NON_VINTAGE } from '@/constants/bottles';

export function formatVintage(vintage?: number) {
  if (!vintage) return '';
  return vintage === NON_VINTAGE ? 'N.V.' : String(vintage);
}

export function numericVintage(text?: string) {
  if (!text) return undefined;
  return text === 'NV' ? NON_VINTAGE : parseInt(text, 10);
}
