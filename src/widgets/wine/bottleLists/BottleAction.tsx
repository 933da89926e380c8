import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { ROUTES } from '@/constants/routes';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';

import { bottleListMessages } from './bottleListMessages';

type BottleActionProps = { bottleState?: number; wineId: number; bottleIds: readonly number[] };

export function BottleAction({ bottleState, wineId, bottleIds }: BottleActionProps) {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const isPending = bottleState === BottleState.PENDING;

  const openForm = () => {
    const params = { wineId: String(wineId), bottleIds: bottleIds.join(',') };
    if (isPending) openRoute(ROUTES.ACCEPT_DELIVERY, params);
    else openRoute(ROUTES.RELOCATE_BOTTLES, { ...params, source: 'cellar' });
  };

  return (
    <DebouncedPressable
      accessibilityRole="link"
      debounceTimeMs={DEBOUNCE_TIME_MS}
      onPress={openForm}
      style={styles.link}
      testID={isPending ? '-accept-delivery-button' : 'relocate-button'}
    >
      <Text color={colors.primary} numberOfLines={1} variant="bodyXS" weight="semibold">
        {formatMessage(isPending ? bottleListMessages.acceptDelivery : bottleListMessages.relocate)}
      </Text>
    </DebouncedPressable>
  );
}

// Extends the touch target upwards, because below the last line it would end at the edge of the card.
const HIT_SLOP = 6;

const styles = StyleSheet.create({ link: { marginTop: -HIT_SLOP, outlineOffset: 2, paddingTop: HIT_SLOP } });
