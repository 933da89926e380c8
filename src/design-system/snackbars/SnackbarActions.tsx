import type { SnackbarAction, SnackbarMessage } from '@/store/messages/snackbarSlice';

import { FlexRow } from '../scaffolding/FlexRow';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type ActionProps = { action: SnackbarAction; run: (event?: () => void) => void };

function Action({ action: { name, text, event }, run }: ActionProps) {
  const theme = useCustomTheme();
  const { primary } = theme.colors;
  return (
    <DebouncedPressable accessibilityLabel={text || name} onPress={() => run(event)} style={getStyles(theme).action}>
      {name ? (
        <QuorvelIcon accessible={false} color={primary} name={name} size={24} />
      ) : (
        <Text color={primary} variant="buttonSmall">
          {text}
        </Text>
      )}
    </DebouncedPressable>
  );
}

type SnackbarActionsProps = Pick<SnackbarMessage, 'action1' | 'action2'> & Pick<ActionProps, 'run'>;

export const SnackbarActions = ({ action1, action2, run }: SnackbarActionsProps) => (
  <FlexRow>
    {action2 && <Action action={action2} run={run} />}
    {/* Without an icon, only the card's type icon runs the first action. */}
    {!!action1?.name && <Action action={action1} run={run} />}
  </FlexRow>
);

const getStyles = themed(({ spacing }) => ({ action: { marginLeft: spacing.base, padding: spacing.small } }));
