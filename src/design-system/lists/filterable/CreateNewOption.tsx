import { FormattedMessage } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Bold } from '../../text/Bold';
import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { SelectableListItem } from '../SelectableListItem';

const messages = defineMessages({ create: { id: 'VzzYJkHn', defaultMessage: 'Create' } });

type CreateNewOptionProps = { text: string; onPress: () => void };

export function CreateNewOption({ text, onPress }: CreateNewOptionProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <SelectableListItem
      icon="PlusSquare"
      label={text}
      onPress={onPress}
      renderText={
        <Text style={styles.text}>
          <FormattedMessage {...messages.create} /> <Bold color={theme.colors.primary}>{text}</Bold>
        </Text>
      }
      style={styles.row}
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { justifyContent: 'flex-start', paddingHorizontal: spacing.large },
  text: { flexShrink: 1, minWidth: 0 },
}));
