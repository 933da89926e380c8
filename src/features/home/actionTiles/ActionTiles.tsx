import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { setScope } from '@/store/collection/cellarSlice';
import {
  selectStreamlinedAcceptDeliveryEnabled,
  selectStreamlinedConsumeBottlesEnabled,
  selectStreamlinedRelocateEnabled,
} from '@/store/members/usersSlice';
import { DISMISSABLE_ACTION, setSearchCameraMode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { messages } from '@/widgets/quickActions/quickActionMessages';

import { ActionTile, type ActionTileProps } from './ActionTile';
import { useGetRouteForCurrentTab } from './useGetRouteForCurrentTab';

const LABEL = 'cellar management actions';

const ADD_BOTTLES_META = {
  action: ACTIONS.PRESS,
  entity: ENTITY.ADD_BOTTLES,
  category: CATEGORIES.ADD_BOTTLES,
  screen_name: ROUTES.HOME,
  label: 'Add Bottles',
};
const CONSUME_META = {
  action: ACTIONS.PRESS,
  entity: ENTITY.CONSUME,
  category: CATEGORIES.CONSUME,
  screen_name: ROUTES.HOME,
  label: 'Consume',
};

function useTasks() {
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const screenName = useAppPathName();
  const isConsumingStreamlined = useAppSelector(selectStreamlinedConsumeBottlesEnabled);

  const addBottles = () => {
    track(EVENTS.PRESS_ADD_BOTTLES, ADD_BOTTLES_META);
    openRoute(ROUTES.ADD_BOTTLES_ACTION_SEARCH);
  };

  const consume = () => {
    track(EVENTS.PRESS_CONSUME, CONSUME_META);
    if (isConsumingStreamlined) return openRoute(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH);
    dispatch(setScope('cellar'));
    openRoute(ROUTES.CELLAR_SCOPE, { title: 'cellar list', previousScreen: ROUTES.HOME });
  };

  const searchByCamera = (variant: typeof VARIANT.LABEL | typeof VARIANT.BARCODE) => {
    dispatch(setSearchCameraMode(variant));
    track(EVENTS.PRESS_CAMERA_SEARCH, {
      category: CATEGORIES.SEARCH,
      action: ACTIONS.PRESS,
      entity: ENTITY.IMAGE_SEARCH,
      screen_name: screenName,
      variant,
    });
    openRoute(ROUTES.SEARCH_CAMERA);
  };

  return { addBottles, consume, searchByCamera };
}

export function ActionTiles() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { fontScale } = useWindowDimensions();
  const openRoute = useOpenRoute();
  const { getRouteForCurrentTab } = useGetRouteForCurrentTab();
  const { addBottles, consume, searchByCamera } = useTasks();
  const canRelocate = useAppSelector(selectStreamlinedRelocateEnabled);
  const canAcceptDelivery = useAppSelector(selectStreamlinedAcceptDeliveryEnabled);

  const tiles: (ActionTileProps | false)[] = [
    { title: formatMessage(messages.addBottles), icon: 'PlusCircle', onPress: addBottles },
    { title: formatMessage(messages.consume), icon: 'CheckCircle', onPress: consume },
    canRelocate && {
      title: formatMessage(messages.relocateBottles),
      icon: 'Swap',
      onPress: () => openRoute(ROUTES.RELOCATE_BOTTLES_ACTION_SEARCH),
    },
    canAcceptDelivery && {
      title: formatMessage(messages.acceptDelivery),
      icon: 'Truck',
      onPress: () => openRoute(ROUTES.ACCEPT_DELIVERY_ACTION_SEARCH),
    },
    {
      title: formatMessage(messages.searchLabel),
      description: formatMessage(messages.searchLabelDescription),
      icon: 'Camera',
      action: DISMISSABLE_ACTION.SEARCH_LABEL,
      onPress: () => searchByCamera(VARIANT.LABEL),
    },
    {
      title: formatMessage(messages.scanBarcode),
      description: formatMessage(messages.scanBarcodeDescription),
      icon: 'Barcode',
      action: DISMISSABLE_ACTION.SCAN_BARBODE,
      onPress: () => searchByCamera(VARIANT.BARCODE),
    },
    {
      title: formatMessage(messages.reviewWine),
      description: formatMessage(messages.reviewWineDescription),
      icon: 'ChatText',
      action: DISMISSABLE_ACTION.REVIEW_WINE,
      onPress: () => openRoute(ROUTES.SEARCH_SCREEN),
    },
    {
      title: formatMessage(messages.printList),
      description: formatMessage(messages.printListDescription),
      icon: 'BookOpenText',
      action: DISMISSABLE_ACTION.PRINT_LIST,
      onPress: () => openRoute(getRouteForCurrentTab(ROUTES.PRINTABLE_LIST)),
    },
  ];

  return (
    <View accessibilityLabel={LABEL} accessibilityRole="toolbar" style={styles.tiles}>
      {tiles.map(
        (tile) => tile && <ActionTile key={tile.icon} {...tile} style={fontScale > 1 ? styles.row : styles.half} />,
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base, justifyContent: 'center' },
  // Less than half, to leave space for the gap. Grows to fill the rest.
  half: { flexGrow: 1, width: '45%' },
  row: { width: '100%' },
}));
