import { mapValues } from 'es-toolkit/object/mapValues';
import { pickBy } from 'es-toolkit/object/pickBy';

import type { LabelSearchResponse } from '@/api/records/labelCapture';
import { groupedWineSearch, type GroupedWineSearchResponse } from '@/api/records/search';
import type { Wine } from '@/api/records/wine';
import { jsonOf, numbers, oneOf, optional, text, integer } from '@/navigation/routeParams/rules';
import { generateUUID } from '@/platform/uuid';
import { omitNonVintage } from '@/store/search/model/labelText';

/** Params that an action search gets from its camera. All are absent until a code or a label has been read. */
export const cameraResultParams = {
  /** New for each result, even if the same code is scanned again. */
  key: optional(text),
  /** Id of the label photo. */
  iCapture: optional(integer),
  initialSearch: optional(text),
  initialSearchMethod: optional(oneOf(['upc', 'exact', 'label'])),
  /** All wines that the code may refer to. */
  upcSearchiWines: optional(numbers),
  /** Set if the code identifies a single bottle. */
  iBottle: optional(integer),
  initialSearchResults: optional(jsonOf(groupedWineSearch)),
  identifiedVintage: optional(text),
};

type Values = Partial<Record<keyof typeof cameraResultParams, string | number | undefined>>;

/** Route params must be strings. */
const toParams = (values: Values): Record<string, string> =>
  mapValues(
    pickBy(values, (value) => value !== undefined),
    String,
  );

/** For the service's own codes, which identify a wine or one of its bottles. */
export function describeScannedWine(wine: Wine, iBottle?: number) {
  const { iWine, Wine: name, Vintage, Color, Varietal, MasterVarietal, Country, Region, SubRegion, Appellation } = wine;
  // Only the fields that a search shows: the record contains the member's private note, which would be in the URL and
  // so in the browser's history.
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

/** For any other code, with the results of the search by product code. */
export const describeScannedCode = (code: string, response: GroupedWineSearchResponse) =>
  toParams({
    key: generateUUID(),
    initialSearchMethod: 'upc',
    initialSearch: code,
    initialSearchResults: JSON.stringify(response),
    // An empty string would mean that no code was scanned.
    upcSearchiWines: response.Results.flatMap(({ Vintages }) => Vintages.map(({ iWine }) => iWine)).join(',') || '[]',
  });

export const describeLabelPhoto = ({ iCapture, summary, data }: LabelSearchResponse) =>
  toParams({
    key: iCapture,
    initialSearchMethod: 'label',
    initialSearch: omitNonVintage(summary.searchTerm),
    initialSearchResults: JSON.stringify({ Results: data, Summary: summary }),
    identifiedVintage: summary.vintage,
    iCapture,
  });
