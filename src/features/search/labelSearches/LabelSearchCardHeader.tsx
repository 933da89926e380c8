import { FormattedMessage } from 'react-intl';

import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  returned: { defaultMessage: 'Your label search returned', id: '1P4XN3Re' },
  date: { defaultMessage: 'on {date, date, medium} at {date, time, short}', id: 'JY4JIkvM' },
});

const SPACE = ' ';

type LabelSearchCardHeaderProps = {
  /** Name of the wine that was found, or "Unidentified". */
  searchString: string;
  uploadDate?: string;
  onPress: () => void;
};

/** Describes a past label search. A press repeats it. */
export function LabelSearchCardHeader({ searchString, uploadDate = '', onPress }: LabelSearchCardHeaderProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const date = new Date(uploadDate);
  return (
    <DebouncedPressable accessibilityHint="go to search" onPress={onPress} style={styles.area}>
      <Text variant="bodySmall" weight="medium">
        <FormattedMessage {...messages.returned} />
        {SPACE}
        <Bold color={theme.colors.primary} variant="bodySmall">
          {searchString}
        </Bold>
        {SPACE}
        {!isNaN(date.getTime()) && <FormattedMessage {...messages.date} values={{ date }} />}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  area: { flex: 1, marginTop: -spacing.base, minHeight: MIN_TOUCH_TARGET, paddingVertical: spacing.base },
}));
