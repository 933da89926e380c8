import { useIntl } from 'react-intl';

import { Callout } from '@/design-system/callouts/Callout';
import { XButton } from '@/design-system/pressables/XButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { addDismissedAction, selectDismissedActions } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  LOCATION: {
    defaultMessage:
      'Locations are storage areas. Create Locations to spatially organize your cellar to easily find a bottle.',
    id: 'p01JVXYA',
  },
  BIN: {
    defaultMessage:
      'Bins are sections within Locations. Create Bins for precise spatial organization to easily find a bottle.',
    id: 'aAiCfK5n',
  },
  STORE: {
    defaultMessage: 'Keep track of where your bottles came from by assigning a Store when you add bottles.',
    id: 'oB+j/Nv3',
  },
});

export function DismissableCallout({ action }: { action: keyof typeof messages }) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const dispatch = useAppDispatch();
  const isDismissed = useAppSelector(selectDismissedActions).includes(action);
  if (isDismissed) return null;

  return (
    <Callout
      icon={null}
      primaryAction={<XButton color={colors.blue[600]} onPress={() => dispatch(addDismissedAction(action))} />}
      variant="info"
    >
      {formatMessage(messages[action])}
    </Callout>
  );
}
