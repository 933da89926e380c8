import { useRoute } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { readRouteParams, type ParamRules, type RawParams, type ReadParams } from './readRouteParams';

/**
 * The screen's params, parsed by their rules, or nothing if one is invalid: links can open any route.
 * Screens that can't render without their params are wrapped in `withRouteParams`.
 */
export function useRouteParams<Rules extends ParamRules>(rules: Rules): ReadParams<Rules> | undefined {
  // The router's own hook decodes values once too often: a literal "%20" would become a space.
  const { params: sent = {} } = useRoute();
  const { params, errors } = readRouteParams(rules, sent as RawParams);
  const message = errors.join('; ');

  useEffect(() => {
    if (message) console.warn(message);
  }, [message]);

  return message ? undefined : (params as ReadParams<Rules>);
}
