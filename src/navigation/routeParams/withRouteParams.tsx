import type { ComponentType } from 'react';
import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { ErrorScreen } from '../ErrorScreen';
import type { ParamRules, ReadParams } from './readRouteParams';
import { useRouteParams } from './useRouteParams';

const messages = defineMessages({
  invalid: { id: 'W/5hwrn0', defaultMessage: 'Something went wrong. Please try again.' },
});

function InvalidRoute() {
  const { formatMessage } = useIntl();
  return <ErrorScreen message={formatMessage(messages.invalid)} />;
}

/** Passes the route's params to the screen as props. If they are invalid, shows an error with a button to go back. */
export function withRouteParams<Rules extends ParamRules>(rules: Rules, Screen: ComponentType<ReadParams<Rules>>) {
  function ScreenWithRouteParams() {
    const params = useRouteParams(rules);
    return params ? <Screen {...params} /> : <InvalidRoute />;
  }
  return ScreenWithRouteParams;
}
