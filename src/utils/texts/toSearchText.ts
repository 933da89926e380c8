import { decodeHtmlEntities } from './htmlEntities';
import { removeDiacritics } from './removeDiacritics';

/**
 * Ignores accents and case. Texts are searched as they are displayed: those from the service may contain HTML entities.
 */
export const toSearchText = (text: string) => removeDiacritics(decodeHtmlEntities(text)).toLowerCase();
