import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { DISMISSABLE_ACTION } from '@/store/preferences/preferencesSlice';

import { messages } from './quickActionMessages';
import { useDismissableActionModal } from './useDismissableActionModal';

/** For empty screens: opens the search for wines to add. Screens that use it need `withConfirmationModal`. */
export function AddBottlesButton() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { onPressAction } = useDismissableActionModal();

  const title = formatMessage(messages.addBottles);
  const addBottles = () =>
    onPressAction({
      action: DISMISSABLE_ACTION.ADD_BOTTLES,
      title,
      description: formatMessage(messages.addBottlesDescription),
      onPress: () => openRoute(ROUTES.ADD_BOTTLES_ACTION_SEARCH),
    });
  return <EmptyScreenButton label={title} onPress={addBottles} />;
}
