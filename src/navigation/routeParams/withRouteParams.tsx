import type { ComponentType } from 'react';

import type { ParamRules, ReadParams } from './readRouteParams';
import { RefusedRoute } from './RefusedRoute';
import { useRouteParams } from './useRouteParams';

/** Draws the screen with its parameters as properties, or a way back when they don't pass. */
export function withRouteParams<Rules extends ParamRules>(rules: Rules, Screen: ComponentType<ReadParams<Rules>>) {
  function ScreenWithRouteParams() {
    const params = useRouteParams(rules);
    return params ? <Screen {...params} /> : <RefusedRoute />;
  }
  return ScreenWithRouteParams;
}
