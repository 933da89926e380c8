import { useWindowDimensions, View } from 'react-native';
import { Modal, Portal } from 'react-native-paper';
import { useIntl } from 'react-intl';

import { testDatePickerCancelButton, testDatePickerConfirmButton } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { Button } from '../buttons/Button';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { Calendar } from './Calendar';

const messages = defineMessages({
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  apply: { defaultMessage: 'Apply', id: 'EWw/tKIN' },
});

const WIDEST = 420;

type CalendarDialogProps = {
  isOpen: boolean;
  /** Days are "yyyy-MM-dd" texts. */
  day: string | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onPick: (day: string) => void;
  onCancel: () => void;
  /** Tapping outside applies the day as well. */
  onApply: () => void;
};

export function CalendarDialog({ isOpen, day, firstDay, lastDay, onPick, onCancel, onApply }: CalendarDialogProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const width = Math.min(useWindowDimensions().width - 2 * theme.spacing.base, WIDEST);

  return (
    <Portal>
      <Modal contentContainerStyle={[styles.dialog, { width }]} onDismiss={onApply} visible={isOpen}>
        <Calendar day={day} firstDay={firstDay} lastDay={lastDay} onPick={onPick} />
        <View style={styles.buttons}>
          <Button
            label={formatMessage(messages.cancel)}
            mode="text"
            onPress={onCancel}
            style={styles.button}
            testID={testDatePickerCancelButton}
          />
          <Button
            label={formatMessage(messages.apply)}
            onPress={onApply}
            style={styles.button}
            testID={testDatePickerConfirmButton}
          />
        </View>
      </Modal>
    </Portal>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  dialog: {
    alignSelf: 'center',
    backgroundColor: colors.white,
    borderRadius: roundness,
    margin: spacing.base,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.base,
  },
  buttons: { flexDirection: 'row', gap: spacing.base, paddingVertical: spacing.base },
  button: { flex: 1 },
}));
