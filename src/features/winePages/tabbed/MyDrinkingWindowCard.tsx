/*
 * Lists the first few drinking windows of a wine and opens the editor for them.
 * `useMyDrinkingWindowLegacy` supplies the windows, the request state and a retry, and the card
 * passes the loaded windows on to the editor as route params. After opening the editor it sets a
 * flag in the hook, which leads to a new request when the member returns.
 */
import { useIntl } from 'react-intl';

import { getPublicationName } from '@/constants/reviewSources';
import { ROUTES } from '@/constants/routes';
import { testNavigateToDrinkingWindowButton } from '@/constants/testIds';
import { Text } from '@/design-system/text/Text';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { DrinkWindow } from '../windows/DrinkWindow';
import { WindowsNotLoaded } from '../windows/WindowsNotLoaded';
import { DataItem } from './DataItem';
import { MyWineCard } from './MyWineCard';
import { useMyDrinkingWindowLegacy } from './useMyDrinkingWindowLegacy';

const messages = defineMessages({
  title: { defaultMessage: 'Drinking Window', id: 'Z4Bk6eog' },
  more: { defaultMessage: '+{count} more', id: '/zFGgPmQ' },
  none: { defaultMessage: 'Add personal drinking window for this wine.', id: 'GAbDZOTr' },
});

const SHOWN_WINDOWS = 3;

type MyDrinkingWindowCardProps = {
  iWine: number;
  /** Runs before the editor opens. */
  onPressDrinkingWindowAnalytics?: () => void;
};

/** The drinking windows of the member, the community and the critics. */
export function MyDrinkingWindowCard({ iWine, onPressDrinkingWindowAnalytics }: MyDrinkingWindowCardProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { loading, hasFailed, reload, myDrinkDates, drinkDates, setNavigatedToMyDrinkingWindow } =
    useMyDrinkingWindowLegacy(iWine);
  // Keeps each key next to its window, because the key serves as the React key and as the fallback
  // for a window without a `Source`.
  const windows = Object.entries(drinkDates);
  // Zero or negative when everything fits, so the extra row needs a check for more than 0. Five
  // windows give 5 - 3 = 2 and the text "+2 more".
  const hiddenCount = windows.length - SHOWN_WINDOWS;

  // Route params are strings, hence the JSON. Without the `{}` fallback,
  // `JSON.stringify(undefined)` would give undefined instead of a string.
  const edit = () => {
    onPressDrinkingWindowAnalytics?.();
    openRoute(ROUTES.DRINKING_WINDOW_LEGACY, {
      iWine: String(iWine),
      drinkDates: JSON.stringify(drinkDates),
      myDrinkDates: JSON.stringify(myDrinkDates ?? {}),
    });
    // Coming back to this screen without this flag causes no new request for the windows.
    setNavigatedToMyDrinkingWindow(true);
  };

  return (
    <MyWineCard
      // The editor gets the windows as route params, so they must have loaded.
      disabled={hasFailed || (loading && !windows.length)}
      loading={loading}
      onPress={edit}
      testID={testNavigateToDrinkingWindowButton}
      title={formatMessage(messages.title)}
    >
      {windows.slice(0, SHOWN_WINDOWS).map(([key, window]) => (
        <DataItem key={key} label={window.Source ?? getPublicationName(key)} value={<DrinkWindow {...window} />} />
      ))}
      {hiddenCount > 0 && <DataItem value={formatMessage(messages.more, { count: hiddenCount })} />}
      {hasFailed && <WindowsNotLoaded onRetry={reload} />}
      {!hasFailed && !windows.length && <Text variant="bodySmall">{formatMessage(messages.none)}</Text>}
    </MyWineCard>
  );
}
