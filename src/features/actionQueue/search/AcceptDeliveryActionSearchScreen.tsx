import { groupBy } from 'es-toolkit/array/groupBy';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testAcceptDeliveryActionSearchScreen } from '@/constants/testIds';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { selectPending } from '@/store/collection/cellarSelectors';
import { getWineDeliveryDescription } from '@/store/collection/model/bottles/describePendingBottles';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { ActionSearchFrame } from './frame/ActionSearchFrame';
import { useCameraResultParams } from './frame/useCameraResult';
import { getBottleIds } from './ownBottles/bottlesOfWine';
import { OwnBottles } from './ownBottles/OwnBottles';
import { useOwnBottlesSearch } from './ownBottles/useOwnBottlesSearch';
import { useTrackSubmission } from './useTrackSubmission';

const messages = defineMessages({
  title: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  placeholder: { defaultMessage: 'Search Pending Delivery', id: 'uYcc+PEH' },
  none: { defaultMessage: 'No Pending Bottles Found', id: 'W5zchWP2' },
  begin: {
    defaultMessage: 'Begin by creating a delivery or use the search bar above to find specific wines.',
    id: 'GDdfQY3V',
  },
  noMatch: { defaultMessage: 'No matches found.', id: 'akBSeSin' },
  searchAgain: {
    defaultMessage: 'Try a different search term or browse your pending deliveries above.',
    id: 'O/43rdsq',
  },
  pending: { defaultMessage: 'Pending', id: 'eKEL/gUq' },
});

/** Returns the function that describes the earliest delivery of a wine's bottles. */
function useDescribeDelivery() {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const byWine = groupBy(useAppSelector(selectPending), ({ iWine }) => iWine);
  return (wine: CollectionWine) =>
    getWineDeliveryDescription(wine, byWine[wine.iWine] ?? [], formatMessage, formatLocaleDate);
}

export function AcceptDeliveryActionSearchScreen() {
  const params = useCameraResultParams();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const describeDelivery = useDescribeDelivery();
  const search = useOwnBottlesSearch({
    params,
    bottles: useAppSelector(selectPending),
    openForm: (wine, scanned) =>
      openRoute(ROUTES.ACCEPT_DELIVERY, { wineId: String(wine.iWine), bottleIds: getBottleIds(wine, scanned) }),
  });
  const trackSubmission = useTrackSubmission('acceptDelivery', search);

  const trackPress = ({ iWine }: CollectionWine) =>
    track(EVENTS.PRESS_ACCEPT_DELIVERY, {
      action: ACTIONS.PRESS,
      entity: ENTITY.ACCEPT_DELIVERY,
      category: CATEGORIES.ACCEPT_DELIVERY,
      screen_name: ROUTES.ACCEPT_DELIVERY_ACTION_SEARCH,
      label: 'Accept Delivery',
      iWine,
    });

  return (
    <ActionSearchFrame
      flow="acceptDelivery"
      onClose={goBack}
      onSubmit={trackSubmission}
      placeholder={formatMessage(messages.placeholder)}
      search={search}
      testID={testAcceptDeliveryActionSearchScreen}
      title={formatMessage(messages.title)}
    >
      <OwnBottles
        bottleState={formatMessage(messages.pending)}
        landing={{ icon: 'Truck', title: formatMessage(messages.none), message: formatMessage(messages.begin) }}
        noMatch={{
          icon: 'MagnifyingGlass',
          title: formatMessage(messages.noMatch),
          message: formatMessage(messages.searchAgain),
        }}
        onWinePress={trackPress}
        search={search}
        secondaryDescriptionIcon="CalendarBlank"
        secondaryDescriptionProvider={describeDelivery}
      />
    </ActionSearchFrame>
  );
}
