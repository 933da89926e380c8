import { useBottomSheet, type BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { Button } from '@/design-system/buttons/Button';
import { BottomSheetFooter } from '@/design-system/sheets/footers/BottomSheetFooter';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectScope } from '@/store/collection/cellarSelectors';
import { resetScopeOrderBySortDirection } from '@/store/collection/cellarSlice';

const messages = defineMessages({
  reset: { defaultMessage: 'Reset', id: 'jm/spnRS' },
  done: { defaultMessage: 'Done', id: 'JXdbo8Vn' },
});

export function CellarSortFooter(props: BottomSheetFooterProps) {
  const { formatMessage } = useIntl();
  const { close } = useBottomSheet();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const scope = useAppSelector(selectScope);
  const doneLabel = formatMessage(messages.done);

  const finish = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      component_name: 'CellarSort',
      entity: ENTITY.PRIMARY_ACTION,
      label: doneLabel,
    });
    close();
  };

  return (
    <BottomSheetFooter {...props}>
      <Button
        label={formatMessage(messages.reset)}
        mode="text"
        onPress={() => dispatch(resetScopeOrderBySortDirection(scope))}
      />
      <Button label={doneLabel} onPress={finish} style={styles.done} />
    </BottomSheetFooter>
  );
}

const styles = StyleSheet.create({ done: { flexGrow: 0.5 } });
