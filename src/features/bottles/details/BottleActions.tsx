import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { StackedButton, type StackedButtonProps } from '@/design-system/dialogs/StackedButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { bottlesMessages } from '../bottlesMessages';

const messages = defineMessages({
  viewBottles: { defaultMessage: 'View Bottles', id: 'TKlYX/i0' },
  addReview: { defaultMessage: 'Add Review', id: '0Qsp8zqD' },
});

type BottleActionsProps = {
  wineId: number;
  bottleIds: readonly number[];
  bottleState: number;
  /** A tasting note to continue. */
  note?: object;
  onUndrink: () => void;
};

export function BottleActions({ wineId, bottleIds, bottleState, note, onUndrink }: BottleActionsProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const params = { wineId: String(wineId) };
  const bottles = { ...params, bottleIds: bottleIds.join(',') };

  const ofState: Record<number, StackedButtonProps> = {
    [BottleState.CONSUMED]: {
      icon: 'ArrowUUpLeft',
      label: formatMessage(bottlesMessages.undrink),
      onPress: onUndrink,
    },
    [BottleState.PENDING]: {
      icon: 'CheckSquare',
      label: formatMessage(bottlesMessages.acceptDelivery),
      onPress: () => openRoute(ROUTES.ACCEPT_DELIVERY, bottles),
    },
    [BottleState.IN_MY_CELLAR]: {
      icon: 'Swap',
      label: formatMessage(bottlesMessages.relocate),
      onPress: () => openRoute(ROUTES.RELOCATE_BOTTLES, { ...bottles, source: 'cellar' }),
    },
  };
  const buttonOfState = ofState[bottleState];

  return (
    <FlexRow style={[cardStyles.defaultCardPadding, styles.row]}>
      {buttonOfState && <StackedButton {...buttonOfState} style={styles.button} />}
      <StackedButton
        icon="Chat"
        label={formatMessage(messages.addReview)}
        onPress={() => openRoute(ROUTES.ADD_TASTING_NOTE, { ...params, ...(note && { note: JSON.stringify(note) }) })}
        style={styles.button}
      />
      <StackedButton
        icon="ListChecks"
        label={formatMessage(messages.viewBottles)}
        onPress={() => openRoute(ROUTES.MY_BOTTLES, { ...params, flow: 'edit' })}
        style={styles.button}
      />
    </FlexRow>
  );
}

/** Fits three side by side on all but the smallest phones. */
const BUTTON_WIDTH = 100;

const getStyles = themed(({ spacing }) => ({
  row: { flexWrap: 'wrap', gap: spacing.base, width: '100%' },
  button: { alignItems: 'center', flexBasis: BUTTON_WIDTH, flexGrow: 1 },
}));
