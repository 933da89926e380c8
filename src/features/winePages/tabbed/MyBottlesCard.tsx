/*
 * Shows the member's bottles of one wine in up to three sections, with one press action for the
 * whole card. Two sources meet here: the wine record gives the expected number of bottles through
 * `countBottles`, and the store gives the bottle records themselves. Comparing them decides
 * whether the card shows as loading and whether a failure is worth reporting. The same expected
 * number picks the button label and the route that a press opens.
 */
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import type { Wine } from '@/api/records/wine';
import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testMyBottlesCardButton } from '@/constants/testIds';
import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectBottlesByWineId, selectBottlesState, selectLoadingBottles } from '@/store/collection/bottlesSlice';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useBottlesDataForWine } from '@/widgets/bottles/useBottlesDataForWine';
import { BottleData } from '@/widgets/wine/bottleLists/BottleData';

import { BottlesNotLoaded } from '../ownBottles/BottlesNotLoaded';
import { countBottles } from '../ownBottles/countBottles';
import { MyWineCard, type PartOfCard } from './MyWineCard';
import { useRefreshMyBottles } from './useRefreshMyBottles';
import { useTrackCardPress } from './useTrackCardPress';

const messages = defineMessages({
  title: { defaultMessage: 'My Bottles', id: 'tNcxjE2Q' },
  viewAll: { defaultMessage: 'View All {count} Bottles', id: 'WH8gYwsI' },
  add: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  cellarStock: { defaultMessage: 'In My Cellar', id: '+4ISIg6C' },
  pending: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
});

/**
 * The order here is the order on screen. `lines` is used as a key twice, into the result of
 * `useBottlesDataForWine` and into `messages`, so a new section needs an entry under the same name
 * in both. `as const` keeps the names literal, which lets both lookups type-check.
 */
const SECTIONS = [
  { lines: 'cellarStock', scope: 'cellar' },
  { lines: 'pending', scope: 'pending' },
  { lines: 'consumed', scope: 'consumed' },
] as const;

const ESTIMATED_LINE_HEIGHT = 34;

export function MyBottlesCard({ wine }: { wine: Wine }) {
  const { iWine } = wine;
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const trackPress = useTrackCardPress();
  const bottles = useAppSelector((state) => selectBottlesByWineId(state, iWine));
  const isLoading = useAppSelector(selectLoadingBottles);
  // The selector takes no wine, so this flag alone does not say that the bottles of this wine are
  // missing. It is therefore combined with `areSomeMissing` before the retry message appears.
  const hasFailed = useAppSelector(selectBottlesState) === 'failed';
  const data = useBottlesDataForWine(bottles);
  useRefreshMyBottles(iWine);

  const count = countBottles(wine);
  // With 6 bottles in the wine record and 4 in the store this is true. With a count of 0 it is
  // false whatever the store holds.
  const areSomeMissing = bottles.length < count;
  // Uses the count from the wine record, as the button label does, so the label and the
  // destination agree even while the store is still empty.
  const open = (part: PartOfCard) => {
    trackPress(EVENTS.PRESS_MY_BOTTLES_CARD, `MyBottlesCard - ${part}`, iWine);
    if (count > 0) openRoute(ROUTES.MY_BOTTLES, { wineId: String(iWine), flow: 'edit' });
    else openRoute(ROUTES.ADD_BOTTLES, { wineId: String(iWine) });
  };

  // A refresh stays silent when the expected bottles are already listed. The extra check on
  // `bottles.length` covers a count of 0 with an empty store, where 0 < 0 would not report
  // loading.
  return (
    <MyWineCard
      buttonLabel={count > 0 ? formatMessage(messages.viewAll, { count }) : formatMessage(messages.add)}
      loading={isLoading && (areSomeMissing || !bottles.length)}
      onPress={open}
      testID={testMyBottlesCardButton}
      title={formatMessage(messages.title)}
    >
      {areSomeMissing && hasFailed && (
        <BottlesNotLoaded onRetry={() => void dispatch(fetchMyBottlesByWineThunk(iWine))} />
      )}
      {SECTIONS.map(
        ({ lines, scope }) =>
          data[lines].length > 0 && (
            <View key={lines}>
              <Text variant="bodySmall" weight="semibold">
                {formatMessage(messages[lines])}
              </Text>
              <LongRows
                estimatedRowHeight={ESTIMATED_LINE_HEIGHT}
                renderRow={(line, index) => (
                  <View key={line.bottleIds[0]}>
                    {index > 0 && <Divider />}
                    <View style={styles.line}>
                      <BottleData bottleData={line} scope={scope} />
                    </View>
                  </View>
                )}
                rows={data[lines]}
              />
            </View>
          ),
      )}
    </MyWineCard>
  );
}

const getStyles = themed(({ spacing }) => ({ line: { paddingVertical: spacing.base } }));
