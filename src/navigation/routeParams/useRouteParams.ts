import { useRoute } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { readRouteParams, type ParamRules, type RawParams, type ReadParams } from './readRouteParams';

/**
 * The screen's parameters by their rules, or nothing when one of them doesn't pass: links can open any route.
 * Screens that cannot be drawn without their parameters are wrapped in `withRouteParams`.
 */
export function useRouteParams<Rules extends ParamRules>(rules: Rules): ReadParams<Rules> | undefined {
  // The router's own hook decodes texts once more than they were encoded: "%20" would become a space.
  const { params: sent = {} } = useRoute();
  const { params, refusals } = readRouteParams(rules, sent as RawParams);
  const refusal = refusals.join('; ');

  useEffect(() => {
    if (refusal) console.warn(refusal);
  }, [refusal]);

  return refusal ? undefined : (params as ReadParams<Rules>);
}
