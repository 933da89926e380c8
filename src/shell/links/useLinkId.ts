import { useLocalSearchParams } from 'expo-router';

import { wholeNumber } from '@/navigation/routeParams/rules';

/** The id that a link carries: in one of these parameters, or, in links like "w?123", as the name of one. */
export function useLinkId(...names: string[]): number | undefined {
  const params = useLocalSearchParams();
  const name = names.find((one) => params[one] !== undefined);
  const text = name ? params[name] : Object.keys(params).find((key) => wholeNumber.read(key) !== undefined);
  return typeof text === 'string' ? wholeNumber.read(text) : undefined;
}
