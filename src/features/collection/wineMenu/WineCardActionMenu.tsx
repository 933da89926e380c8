import { StyleSheet } from 'react-native';

import { CATEGORIES } from '@/constants/analytics';
import type { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';

import { getWineActionOptions } from './getWineActionOptions';
import { useWineActions } from './useWineActions';

const OPEN_MENU = 'open wine card action menu';

type WineCardActionMenuProps = {
  wineId: number;
  /** Relocating takes only the wine's bottles in this state; without it, all of them. */
  bottleState?: BottleState;
  hasInCellarBottles: boolean;
  hasPendingBottles: boolean;
  accessibilityHint?: string;
  testID?: string;
};

/** The button in the upper corner of a card that opens what can be done with its wine. */
export function WineCardActionMenu({
  wineId,
  bottleState,
  hasInCellarBottles,
  hasPendingBottles,
  accessibilityHint,
  testID,
}: WineCardActionMenuProps) {
  const scope = useAppSelector(selectScope);
  const getMenuItems = useWineActions({ wineId, bottleState });
  const { open } = useSelectSheet((): SelectSheetRequest => ({
    type: 'ActionMenu',
    options: getMenuItems(getWineActionOptions({ scope, hasInCellarBottles, hasPendingBottles })),
    analyticsMeta: {
      screen_name: ROUTES.CELLAR_SCOPE,
      category: CATEGORIES.MY_WINES,
      component_name: 'WineCardActionMenu',
      label: 'press more icon on wine card',
    },
  }));

  return (
    <ThreeDotsButton
      accessibilityHint={accessibilityHint}
      accessibilityLabel={OPEN_MENU}
      accessibilityRole="menu"
      isTop
      isTrailing
      onPress={open}
      style={styles.corner}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 0, top: 0 } });
