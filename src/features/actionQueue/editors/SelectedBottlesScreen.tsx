import { useMemo } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { getMeta } from '@/analytics/getMeta';
import { Screen } from '@/analytics/Screen';
import { ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { ModalScreenHeader } from '@/design-system/forms/ModalScreenHeader';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { listStyles } from '@/design-system/text/listStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectConsumeBottleQueueItemsByIds } from '@/store/actionQueue/actionQueueSlice';
import { countQueuedBottles } from '@/store/actionQueue/countQueuedBottles';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useBottlesOfWinesText } from '@/widgets/selection/useBottlesOfWinesText';

import { getBottleSelectionSummaryForConsumeQueueItems } from './bottleSelectionSummary';
import { BottleSelectionSummary } from './BottleSelectionSummary';
import { ItemsNotQueued } from './ItemsNotQueued';

const messages = defineMessages({ title: { defaultMessage: 'Selected Bottles', id: 'QZuL8tWC' } });

const ROUTE = ROUTES.SELECTED_BOTTLES_SHEET;

/** A larger title would be truncated on the smallest phones. */
const TITLE_SCALE = 1.5;

function SelectedBottles({ queueItemIds }: { queueItemIds: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const title = formatMessage(messages.title);
  useScreenTitle(title);
  const ids = useMemo(() => queueItemIds.split(','), [queueItemIds]);
  const items = useAppSelector((state) => selectConsumeBottleQueueItemsByIds(state, ids));
  const summary = useBottlesOfWinesText(countQueuedBottles(items));
  return (
    <Screen analyticsMeta={{ entity: ENTITY.SCREEN, label: summary }} route={ROUTE}>
      <ModalScreenHeader
        analyticsMeta={getMeta(ROUTE)}
        centerChildren={
          <View style={styles.titles}>
            <Text
              accessibilityRole="header"
              maxFontSizeMultiplier={TITLE_SCALE}
              numberOfLines={1}
              variant="headlineSmall"
            >
              {title}
            </Text>
            {!!summary && (
              <Text color={theme.colors.gray[500]} numberOfLines={1} variant="bodySmall">
                {summary}
              </Text>
            )}
          </View>
        }
        showBackButton
        showCloseButton={false}
      />
      <SheetScrollView hasBottomInset>
        {items.length ? (
          <BottleSelectionSummary
            items={getBottleSelectionSummaryForConsumeQueueItems(items)}
            style={listStyles.topItemCardList}
          />
        ) : (
          <ItemsNotQueued />
        )}
      </SheetScrollView>
    </Screen>
  );
}

/** All bottles that are being edited together. Their form only lists the first ones. */
export const SelectedBottlesScreen = withRouteParams({ queueItemIds: withDefault(text, '') }, SelectedBottles);

const getStyles = themed(({ spacing }) => ({ titles: { flex: 1, marginLeft: spacing.base } }));
