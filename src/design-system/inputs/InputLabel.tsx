import { FormattedMessage } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { FlexRow } from '../scaffolding/FlexRow';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { Text, type TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

const messages = defineMessages({
  required: { defaultMessage: 'Required', id: 'Seanpxav' },
});

type InputLabelProps = TextProps & { required?: boolean };

export function InputLabel({ children, required = false, style, ...rest }: InputLabelProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const label = (
    <Text color={theme.colors.gray[500]} variant="inputLabel" {...rest} style={[styles.label, style]}>
      {children}
    </Text>
  );
  if (!required) return label;

  return (
    <FlexRow style={styles.row}>
      {label}
      <FlexRow style={styles.required}>
        <QuorvelIcon accessibilityElementsHidden color={theme.colors.khaki[700]} name="WarningCircle" size={14} />
        <Text color={theme.colors.khaki[700]} variant="inputLabel">
          <FormattedMessage {...messages.required} />
        </Text>
      </FlexRow>
    </FlexRow>
  );
}

const getStyles = themed(({ spacing }) => ({
  label: { marginBottom: spacing.base },
  row: { gap: spacing.base },
  required: { gap: spacing.smaller, marginBottom: spacing.base },
}));
