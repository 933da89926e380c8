import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { selectScope } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { AddBottlesButton } from '@/widgets/quickActions/AddBottlesButton';

import { CELLAR_SCOPE_ICONS } from '../../cellarScopeIcons';
import { emptyScopeDescriptions, emptyScopeTitles } from './emptyScopeMessages';

export function EmptyScope() {
  const { formatMessage } = useIntl();
  const scope = useAppSelector(selectScope);
  return (
    <EmptyScreen
      buttons={<AddBottlesButton />}
      icon={CELLAR_SCOPE_ICONS[scope]}
      message={formatMessage(emptyScopeDescriptions[scope])}
      title={formatMessage(emptyScopeTitles[scope])}
    />
  );
}
