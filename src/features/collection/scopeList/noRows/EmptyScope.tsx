import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { messages as quickActionMessages } from '@/widgets/quickActions/quickActionMessages';
import { useDismissableActionModal } from '@/widgets/quickActions/useDismissableActionModal';
import { CELLAR_SCOPE_ICONS } from '@/widgets/wine/identity/cellarScopeIcons';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { DISMISSABLE_ACTION } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';

import { emptyScopeDescriptions, emptyScopeTitles } from './emptyScopeMessages';

/** Invites the member to put something into a scope that holds no bottles. */
export function EmptyScope() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { onPressAction } = useDismissableActionModal();
  const scope = useAppSelector(selectScope);

  const title = formatMessage(quickActionMessages.addBottles);
  const addBottles = () =>
    onPressAction({
      action: DISMISSABLE_ACTION.ADD_BOTTLES,
      title,
      description: formatMessage(quickActionMessages.addBottlesDescription),
      onPress: () => openRoute(ROUTES.ADD_BOTTLES_ACTION_SEARCH),
    });

  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={title} onPress={addBottles} />}
      icon={CELLAR_SCOPE_ICONS[scope]}
      message={formatMessage(emptyScopeDescriptions[scope])}
      title={formatMessage(emptyScopeTitles[scope])}
    />
  );
}
