import { memo } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { Divider } from 'react-native-paper';

import type { DrinkDate, DrinkDateEntry, Wine } from '@/api/records/wine';
import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LoadingInPlace } from '@/design-system/scaffolding/LoadingInPlace';
import { Spacing } from '@/design-system/theme/spacing';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';
import { useFormattedDrinkDates } from '@/widgets/wine/texts/drinkingWindows';

import { CardLine } from '../CardLine';
import { WindowsNotLoaded } from './WindowsNotLoaded';

const messages = defineMessages({
  title: { defaultMessage: 'Drinking Window', id: 'Z4Bk6eog' },
  community: { defaultMessage: 'Community Drinking Window', id: 'OVA0/NBZ' },
  yours: { defaultMessage: 'Your Drinking Window', id: 'rik4RbBg' },
  edit: { defaultMessage: 'edit your drinking window', id: 'LssuqQpC' },
});

type DrinkingWindowCardProps = {
  wine: Wine;
  myDrinkDates?: DrinkDate;
  communityDrinkDates?: DrinkDateEntry;
  proDrinkDates?: Record<string, DrinkDateEntry>;
  drinkDatesLoading: boolean;
  /** Set if the windows of the community and the critics couldn't be loaded. */
  onRetry?: () => void;
};

const NO_WINDOW = {};

export const DrinkingWindowCard = memo(function DrinkingWindowCard({
  wine,
  myDrinkDates = NO_WINDOW,
  communityDrinkDates,
  proDrinkDates,
  drinkDatesLoading,
  onRetry,
}: DrinkingWindowCardProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const iWine = String(wine.iWine);
  const communityText = useFormattedDrinkDates({ ...communityDrinkDates, drinkPrefix: '' }) ?? '';
  const myText = useFormattedDrinkDates({ ...myDrinkDates, drinkPrefix: '', nullIfEmpty: true }) ?? '--';
  // Most wines have one, so its space is reserved while it loads.
  const hasCommunityLine = drinkDatesLoading || Object.keys(communityDrinkDates ?? NO_WINDOW).length > 0;

  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      <LoadingInPlace loading={drinkDatesLoading}>
        <View style={styles.lines}>
          {!!onRetry && <WindowsNotLoaded onRetry={onRetry} />}
          {hasCommunityLine && (
            <CardLine
              label={formatMessage(messages.community)}
              value={communityText}
              valueStyle={styles.window}
              valueVariant="button"
            />
          )}
          <Divider />
          <CardLine
            edit={{
              label: formatMessage(messages.edit),
              onPress: () => openRoute(ROUTES.EDIT_YOUR_DRINKING_WINDOW_SHEET, { iWine }),
            }}
            label={formatMessage(messages.yours)}
            value={myText}
            valueStyle={styles.window}
            valueVariant="button"
          />
        </View>
        <CaretRightButton
          onPress={() =>
            openRoute(ROUTES.DRINKING_WINDOW, {
              iWine,
              // If omitted, the screen fetches them.
              ...(communityDrinkDates && { communityDrinkDates: JSON.stringify(communityDrinkDates) }),
              ...(proDrinkDates && { proDrinkDates: JSON.stringify(proDrinkDates) }),
            })
          }
        />
      </LoadingInPlace>
    </Card>
  );
});

const styles = StyleSheet.create({
  lines: { gap: Spacing.large, marginVertical: Spacing.larger },
  window: { textTransform: 'capitalize' },
});
