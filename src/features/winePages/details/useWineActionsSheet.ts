import { useIntl } from 'react-intl';

import type { Wine } from '@/api/records/wine';
import { CATEGORIES, CONTAINER_NAME } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

import { useOffers } from '../actions/useOffers';

const messages = defineMessages({
  yourBottles: { defaultMessage: 'Your Bottles', id: 'RsOzf3LM' },
  savePrivateNote: { defaultMessage: 'Save Private Note', id: 'MSwCrt7z' },
  addLabelImage: { defaultMessage: 'Add Label Image', id: 'ec8X2CV/' },
  whereToBuy: { defaultMessage: 'Where to Buy', id: 'V9O9DwMz' },
  report: { defaultMessage: 'Report an Issue...', id: '5bgUh6+x' },
});

/** Most of the actions work without the wine's record. */
export function useWineActionsSheet(wineId: number, wine: Wine | undefined) {
  const { formatMessage } = useIntl();
  const readRoute = useReadRoute();
  const openRoute = useOpenRoute();
  const openOffers = useOffers();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const { onPressReport } = useOnPressReport();
  const id = String(wineId);

  const shop = async () => {
    if (!wine?.iWine) return;
    try {
      await openOffers(wine.iWine);
    } catch {
      runWhenFocused(sendDefaultErrorMessage);
    }
  };

  const { open } = useSelectSheet((): SelectSheetRequest => ({
    type: 'ActionMenu',
    analyticsMeta: {
      category: CATEGORIES.WINE_DETAILS,
      screen_name: readRoute().pathName,
      container_name: CONTAINER_NAME.ACTION_MENU_SHEET,
      label: 'Wine Details Actions',
    },
    options: [
      {
        icon: 'ListBullets',
        label: formatMessage(messages.yourBottles),
        onPress: () => openRoute(ROUTES.MY_BOTTLES, { wineId: id, flow: 'edit' }),
      },
      {
        icon: 'Note',
        label: formatMessage(messages.savePrivateNote),
        onPress: () => openRoute(ROUTES.PRIVATE_NOTE, { wineId: id }),
      },
      {
        icon: 'CameraPlus',
        label: formatMessage(messages.addLabelImage),
        onPress: () =>
          openRoute(ROUTES.ADD_WINE_IMAGE, { iWine: id, ...(wine?.Vintage && { vintage: String(wine.Vintage) }) }),
      },
      { icon: 'ShoppingCart', label: formatMessage(messages.whereToBuy), onPress: () => void shop() },
      {
        icon: 'Flag',
        label: formatMessage(messages.report),
        onPress: () =>
          onPressReport({
            reportInformation: { type: 'wine', iWine: wine?.iWine, reason: 'Other reason' },
          }),
      },
    ],
  }));
  return { openWineActionsSheet: () => open() };
}
