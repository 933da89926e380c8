import { View } from 'react-native';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';

import type { ButtonProps } from '../buttons/Button';
import { IconButton } from '../pressables/IconButton';
import { KeyboardDismiss } from '../keyboard/KeyboardDismiss';
import { useCentredMargin } from '../scaffolding/useCentredMargin';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { DialogLayer } from './DialogLayer';
import { HeroButtons } from './HeroButtons';
import { HeroMessage } from './HeroMessage';
import type { StackedButtonProps } from './StackedButton';

type ModalProps = {
  title?: string;
  description?: string;
  visible: boolean;
  /** Shows a close button that runs it. */
  onPressClose?: () => void;
  /** Runs when the member goes back. Defaults to `onPressClose`. */
  onLeave?: () => void;
  buttons?: ButtonProps[];
  /** Side by side, instead of `buttons`. */
  horizontalButtons?: StackedButtonProps[];
  testID?: string;
};

/** A dialog above the whole app. Taps outside don't close it. */
export function Modal({
  title,
  description,
  visible,
  onPressClose,
  onLeave = onPressClose,
  buttons,
  horizontalButtons,
  testID,
}: ModalProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const margin = useCentredMargin(theme.spacing.largest);
  if (!visible) return null;
  return (
    <DialogLayer onLeave={onLeave} ignoresTaps style={[styles.frame, margin]}>
      <KeyboardDismiss>
        <View
          accessibilityRole="alert"
          accessibilityViewIsModal
          style={[styles.body, !!onPressClose && styles.bodyBelowClose]}
          testID={testID}
        >
          {onPressClose && (
            <IconButton
              accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
              color={theme.colors.gray[400]}
              name="X"
              onPress={onPressClose}
              style={styles.close}
            />
          )}
          <HeroMessage
            buttons={<HeroButtons buttons={buttons} horizontalButtons={horizontalButtons} />}
            message={description}
            style={styles.message}
            title={title}
          />
        </View>
      </KeyboardDismiss>
    </DialogLayer>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  // The shadow around the body follows these corners.
  frame: { borderRadius: roundness },
  body: { backgroundColor: colors.white, borderRadius: roundness, paddingVertical: 32 },
  bodyBelowClose: { paddingTop: 58 },
  close: { position: 'absolute', right: spacing.largest, top: spacing.large, zIndex: 1 },
  message: { backgroundColor: colors.white, paddingHorizontal: spacing.larger, paddingTop: 0 },
}));
