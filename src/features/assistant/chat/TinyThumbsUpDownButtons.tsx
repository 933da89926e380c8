import { IconButton } from '@/design-system/pressables/IconButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type TinyThumbsUpDownButtonsProps = {
  onPressThumbsUp: () => void;
  onPressThumbsDown: () => void;
  onPressCopy: () => void;
};

const SPOKEN = { up: 'Thumbs Up', down: 'Thumbs Down', copy: 'Copy' };
const ICON_SIZE = 20;

export function TinyThumbsUpDownButtons({
  onPressThumbsUp,
  onPressThumbsDown,
  onPressCopy,
}: TinyThumbsUpDownButtonsProps) {
  const styles = getStyles(useCustomTheme());
  const look = { opacityEffect: true, size: ICON_SIZE, style: styles.button };
  return (
    <FlexRow style={styles.row}>
      <IconButton {...look} accessibilityLabel={SPOKEN.up} name="ThumbsUp" onPress={onPressThumbsUp} />
      <IconButton {...look} accessibilityLabel={SPOKEN.down} name="ThumbsDown" onPress={onPressThumbsDown} />
      <IconButton {...look} accessibilityLabel={SPOKEN.copy} name="CopySimple" onPress={onPressCopy} />
    </FlexRow>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // Aligns the icons with the answers, not their touch targets.
  row: { gap: spacing.base, marginLeft: -spacing.base },
  button: { backgroundColor: colors.white },
}));
