import type { ShortWineIdentity, WineIdentity } from '@/api/records/identity';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';

import { orNotFound } from '../http/httpErrors';
import type { Wine, WineFamily } from '../store/records';
import type { Store } from '../store/store';

export const fold = (text: string) => removeDiacritics(decodeHtmlEntities(text)).toLowerCase();

export const findWine = ({ wines }: Store, iWine: number) => orNotFound(wines.get(iWine), 'There is no such wine.');

export const familyOf = ({ families }: Store, { iMasterFamily }: Wine) => orNotFound(families.get(iMasterFamily));

const isKnown = (text: string | undefined): text is string => text !== undefined && text !== 'Unknown';

export const placeOf = ({ Country, Region, SubRegion, Appellation }: WineFamily) =>
  [Country, Region, SubRegion, Appellation].filter(isKnown).join(', ');

export function wineIdentity(store: Store, wine: Wine): WineIdentity {
  const { iMasterFamily, ...family } = familyOf(store, wine);
  return {
    iWine: wine.iWine,
    Vintage: wine.Vintage,
    ...family,
    Locale: placeOf({ iMasterFamily, ...family }) || undefined,
  };
}

export function shortIdentity(store: Store, wine: Wine): ShortWineIdentity {
  const { Wine: name, Varietal, Color, Country, Region, SubRegion, Appellation } = familyOf(store, wine);
  const { iWine, Vintage } = wine;
  return { iWine, Wine: name, Vintage, Varietal, Color, Country, Region, SubRegion, Appellation };
}

export const sortForm = (name: string) =>
  removeDiacritics(decodeHtmlEntities(name))
    .replace(/^(Chateau|Domaine|The|La|Le|Les|Il) /, '')
    .replace(/^./, (letter) => letter.toUpperCase());

const CATEGORIES: Record<string, string> = { Sparkling: 'Sparkling', Fortified: 'Sweet/Dessert', Other: 'Unknown' };

export const categoryOf = ({ Type = 'Other' }: WineFamily) => CATEGORIES[Type] ?? 'Dry';
