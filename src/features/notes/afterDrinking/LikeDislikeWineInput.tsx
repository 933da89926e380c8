import { useIntl } from 'react-intl';

import { StackedButton, type StackedButtonProps } from '@/design-system/dialogs/StackedButton';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { useLikeDislikeWine } from '@/widgets/wine/useLikeDislikeWine';

const messages = defineMessages({
  like: { id: '0nv5OP9V', defaultMessage: 'Like It' },
  dislike: { id: '0bOM7O1A', defaultMessage: "Don't like It" },
});

type OpinionButtonProps = Pick<StackedButtonProps, 'icon' | 'label'> & { isSelected: boolean; onPress: () => void };

function OpinionButton({ isSelected, onPress, ...button }: OpinionButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const press = useSinglePress(onPress);

  return (
    <StackedButton
      {...button}
      accessibilityState={{ selected: isSelected }}
      iconProps={isSelected ? { color: theme.colors.primary } : undefined}
      labelStyle={isSelected && styles.selectedLabel}
      onPress={press}
      style={isSelected && styles.selected}
    />
  );
}

type LikeDislikeWineInputProps = {
  wineId: number;
  /** Runs at each press, including one that removes the opinion. */
  onChange: () => void;
};

export function LikeDislikeWineInput({ wineId, onChange }: LikeDislikeWineInputProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { likeIt, handleLike, handleDislike, handleRemoveLike } = useLikeDislikeWine({ wineId });

  const change = (save: () => Promise<void>) => {
    onChange();
    void save();
  };

  return (
    <FlexRow style={styles.row}>
      <OpinionButton
        icon="ThumbsUp"
        isSelected={likeIt === true}
        label={formatMessage(messages.like)}
        onPress={() => change(likeIt === true ? handleRemoveLike : handleLike)}
      />
      <OpinionButton
        icon="ThumbsDown"
        isSelected={likeIt === false}
        label={formatMessage(messages.dislike)}
        onPress={() => change(likeIt === false ? handleRemoveLike : handleDislike)}
      />
    </FlexRow>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { gap: spacing.base },
  selected: { backgroundColor: colors.rose[50], borderColor: colors.primary },
  selectedLabel: { color: colors.primary },
}));
