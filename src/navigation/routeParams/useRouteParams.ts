import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { readRouteParams, type ParamRules, type ReadParams } from './readRouteParams';

/**
 * The screen's parameters by their rules, or nothing when one of them doesn't pass: links can open any route.
 * Screens that cannot be drawn without their parameters are wrapped in `withRouteParams`.
 */
export function useRouteParams<Rules extends ParamRules>(rules: Rules): ReadParams<Rules> | undefined {
  const { params, refusals } = readRouteParams(rules, useLocalSearchParams());
  const refusal = refusals.join('; ');

  useEffect(() => {
    if (refusal) console.warn(refusal);
  }, [refusal]);

  return refusal ? undefined : (params as ReadParams<Rules>);
}
