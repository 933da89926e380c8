import { useWindowDimensions, View } from 'react-native';
import { useIntl } from 'react-intl';

import { testDatePickerCancelButton, testDatePickerConfirmButton } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { Button } from '../buttons/Button';
import { DialogLayer } from '../dialogs/DialogLayer';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { Calendar } from './Calendar';

const messages = defineMessages({
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  apply: { defaultMessage: 'Apply', id: 'EWw/tKIN' },
});

const MAX_WIDTH = 420;

type CalendarDialogProps = {
  /** Days are "yyyy-MM-dd" strings. */
  day: string | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onPick: (day: string) => void;
  onCancel: () => void;
  /** Also runs when the member taps outside or goes back. */
  onApply: () => void;
};

export function CalendarDialog({ day, firstDay, lastDay, onPick, onCancel, onApply }: CalendarDialogProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const width = Math.min(useWindowDimensions().width - 2 * theme.spacing.base, MAX_WIDTH);

  return (
    <DialogLayer
      footer={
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
      }
      onLeave={onApply}
      style={[styles.dialog, { width }]}
    >
      <View style={styles.calendar}>
        <Calendar day={day} firstDay={firstDay} lastDay={lastDay} onPick={onPick} />
      </View>
    </DialogLayer>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  dialog: {
    alignSelf: 'center',
    backgroundColor: colors.white,
    borderRadius: roundness,
    margin: spacing.base,
  },
  calendar: { paddingHorizontal: spacing.large, paddingTop: spacing.base },
  buttons: { flexDirection: 'row', gap: spacing.base, paddingHorizontal: spacing.large, paddingVertical: spacing.base },
  button: { flex: 1 },
}));
