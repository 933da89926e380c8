import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { testRelocateBottlesActionSearchScreen } from '@/constants/testIds';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { selectCellar } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { ActionSearchFrame } from './frame/ActionSearchFrame';
import { useCameraResultParams } from './frame/useCameraResult';
import { getBottleIds } from './ownBottles/bottlesOfWine';
import { OwnBottles } from './ownBottles/OwnBottles';
import { useOwnBottlesSearch } from './ownBottles/useOwnBottlesSearch';
import { useTrackSubmission } from './useTrackSubmission';

const messages = defineMessages({
  title: { defaultMessage: 'Relocate Bottles', id: 'BDmZ9+WZ' },
  placeholder: { defaultMessage: 'Search Your Cellar', id: 'YFIDR2es' },
  advice: {
    defaultMessage: 'Select bottles from your cellar to relocate them to another location or bin.',
    id: 'aDVSRX+d',
  },
});

export function RelocateBottlesActionSearchScreen() {
  const params = useCameraResultParams();
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const search = useOwnBottlesSearch({
    params,
    bottles: useAppSelector(selectCellar),
    openForm: (wine, scanned) =>
      openRoute(ROUTES.RELOCATE_BOTTLES, {
        wineId: String(wine.iWine),
        bottleIds: getBottleIds(wine, scanned),
        source: 'streamlined',
      }),
  });
  const trackSubmission = useTrackSubmission('relocateBottles', search);
  const title = formatMessage(messages.title);

  return (
    <ActionSearchFrame
      flow="relocateBottles"
      onClose={goBack}
      onSubmit={trackSubmission}
      placeholder={formatMessage(messages.placeholder)}
      search={search}
      testID={testRelocateBottlesActionSearchScreen}
      title={title}
    >
      <OwnBottles landing={{ icon: 'WineBin', title, message: formatMessage(messages.advice) }} search={search} />
    </ActionSearchFrame>
  );
}
