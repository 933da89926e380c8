import { useIntl } from 'react-intl';

import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ reset: { defaultMessage: 'Reset', id: 'jm/spnRS' } });

export function useResetFormHeader(reset: () => void) {
  const { formatMessage } = useIntl();
  useSetScreenHeader({
    rightActions: <ScreenHeaderAction isTrailing label={formatMessage(messages.reset)} onPress={reset} />,
  });
}
