import { mapValues } from 'es-toolkit/object/mapValues';
import { pickBy } from 'es-toolkit/object/pickBy';

import type { LabelSearchResponse } from '@/api/records/labelCapture';
import { groupedWineSearch, type GroupedWineSearchResponse } from '@/api/records/search';
import type { Wine } from '@/api/records/wine';
import { jsonOf, numbers, oneOf, optional, text, wholeNumber } from '@/navigation/routeParams/rules';
import { generateUUID } from '@/platform/uuid';

/** What an action search gets from its camera. Everything is absent until a code or a label has been read. */
export const cameraResultParams = {
  /** Another one for each result, also when the same code is scanned again. */
  key: optional(text),
  /** The photo that the label was read on. */
  iCapture: optional(wholeNumber),
  initialSearch: optional(text),
  initialSearchMethod: optional(oneOf(['upc', 'exact', 'label'])),
  /** All wines that a code may stand for. */
  upcSearchiWines: optional(numbers),
  /** The very bottle that was scanned. */
  iBottle: optional(wholeNumber),
  initialSearchResults: optional(jsonOf(groupedWineSearch)),
  identifiedVintage: optional(text),
};

type Values = Partial<Record<keyof typeof cameraResultParams, string | number | undefined>>;

/** Routes take texts only. */
const toParams = (values: Values): Record<string, string> =>
  mapValues(
    pickBy(values, (value) => value !== undefined),
    String,
  );

/** For a code of the service's own: that of a wine, or of one bottle of it. */
export function describeScannedWine(wine: Wine, iBottle?: number) {
  const { iWine, Wine: name, Vintage, Color, Varietal, MasterVarietal, Country, Region, SubRegion, Appellation } = wine;
  // No more of the record than a search shows: it holds the member's private note, and addresses are remembered.
  const family = {
    iMasterFamily: iWine,
    Wine: name,
    ImageUrl: wine.LabelImages?.[0]?.ImageUrl,
    ...{ Color, Varietal, MasterVarietal, Country, Region, SubRegion, Appellation },
    Vintages: wine.Vintages.map((entry) => ({ iWine: entry.iWine, Vintage: entry.Vintage })),
  };
  return toParams({
    key: generateUUID(),
    initialSearchMethod: 'upc',
    initialSearch: name,
    initialSearchResults: JSON.stringify({ Results: [family], Summary: { Count: 1, searchTerm: name } }),
    identifiedVintage: Vintage,
    upcSearchiWines: iWine,
    iBottle,
  });
}

/** For any other code, with what a search by product code has found for it. */
export const describeScannedCode = (code: string, answer: GroupedWineSearchResponse) =>
  toParams({
    key: generateUUID(),
    initialSearchMethod: 'upc',
    initialSearch: code,
    initialSearchResults: JSON.stringify(answer),
    // An empty text would say that no code was scanned.
    upcSearchiWines: answer.Results.flatMap(({ Vintages }) => Vintages.map(({ iWine }) => iWine)).join(',') || '[]',
  });

export const describeLabelPhoto = ({ iCapture, summary, data }: LabelSearchResponse) =>
  toParams({
    key: iCapture,
    initialSearchMethod: 'label',
    initialSearch: summary.searchTerm,
    initialSearchResults: JSON.stringify({ Results: data, Summary: summary }),
    identifiedVintage: summary.vintage,
    iCapture,
  });
