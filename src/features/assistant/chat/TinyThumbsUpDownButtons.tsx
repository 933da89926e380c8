import { IconButton } from '@/design-system/pressables/IconButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type TinyThumbsUpDownButtonsProps = {
  onPressThumbsUp: () => void;
  onPressThumbsDown: () => void;
  onPressCopy: () => void;
};

const LABELS = { up: 'Thumbs Up', down: 'Thumbs Down', copy: 'Copy' };
const ICON_SIZE = 20;

export function TinyThumbsUpDownButtons({
  onPressThumbsUp,
  onPressThumbsDown,
  onPressCopy,
}: TinyThumbsUpDownButtonsProps) {
  const styles = getStyles(useCustomTheme());
  const props = { opacityEffect: true, size: ICON_SIZE, style: styles.button };
  return (
    <FlexRow style={styles.row}>
      <IconButton {...props} accessibilityLabel={LABELS.up} name="ThumbsUp" onPress={onPressThumbsUp} />
      <IconButton {...props} accessibilityLabel={LABELS.down} name="ThumbsDown" onPress={onPressThumbsDown} />
      <IconButton {...props} accessibilityLabel={LABELS.copy} name="CopySimple" onPress={onPressCopy} />
    </FlexRow>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // Aligns the icons with the answers, not their touch targets.
  row: { gap: spacing.base, marginLeft: -spacing.base },
  button: { backgroundColor: colors.white },
}));
