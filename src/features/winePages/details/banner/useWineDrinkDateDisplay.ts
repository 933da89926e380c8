import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';
import { useFormattedDrinkDates, type DrinkingWindow } from '@/widgets/wine/texts/drinkingWindows';

const messages = defineMessages({
  notAvailable: { defaultMessage: 'Not Available', id: 'KlvzVfbz' },
  drinkingWindow: { defaultMessage: 'Drinking Window', id: 'Z4Bk6eog' },
});

/** The drinking window: the member's own, or the community's as fallback. */
export function useWineDrinkDateDisplay(communityWindow: DrinkingWindow, ownWindow: DrinkingWindow) {
  const { formatMessage } = useIntl();
  const own = useFormattedDrinkDates({ ...ownWindow, drinkPrefix: '', nullIfEmpty: true });
  const community = useFormattedDrinkDates({ ...communityWindow, drinkPrefix: '', nullIfEmpty: true });
  return {
    drinkingWindowPrimary: own ?? community ?? formatMessage(messages.notAvailable),
    drinkingWindowSecondary: formatMessage(messages.drinkingWindow),
  };
}
