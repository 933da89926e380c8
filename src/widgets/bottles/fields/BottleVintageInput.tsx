import { useIntl } from 'react-intl';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { testVintageInput } from '@/constants/testIds';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { getSelectFieldStyles } from '@/design-system/forms/selectFieldStyles';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';
import { useWine } from '@/widgets/wine/useWine';

import { useVintageSheet, type VintageChoice } from './useVintageSheet';

const messages = defineMessages({
  title: { id: 'components.inputs.BottleVintageInput.title', defaultMessage: 'Vintage' },
  placeholder: { id: 'components.inputs.BottleVintageInput.placeholder', defaultMessage: 'Select vintage' },
});

type BottleVintageInputProps = {
  value?: VintageChoice;
  onChange?: (choice: VintageChoice) => void;
  /** Runs after `onChange`, once the sheet has closed. */
  onVintageSelected?: (choice: VintageChoice) => void;
  bulkImportId?: number;
  /** `false` where the screen itself has just fetched the wine. */
  shouldAlwaysFetch?: boolean;
  showTitle?: boolean;
  placeholder?: string;
  isLoading?: boolean;
  error?: { message?: string };
  iconName?: string;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  pressableStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
};

export function BottleVintageInput({
  value,
  onChange,
  onVintageSelected,
  bulkImportId,
  shouldAlwaysFetch = true,
  showTitle = true,
  placeholder,
  isLoading = false,
  error,
  iconName = 'CaretDown',
  iconSize = 20,
  style,
  pressableStyle,
  selectedTextStyle,
}: BottleVintageInputProps) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const fieldStyles = getSelectFieldStyles(theme);
  const { formatMessage } = useIntl();
  const iWine = value?.iWine;
  const { wine, loading } = useWine({ iWine, shouldAlwaysFetch });
  const openSheet = useVintageSheet({ iWine, bulkImportId, onChange, onVintageSelected });

  const title = formatMessage(messages.title);
  const accessibilityLabel = `${title} selection`;
  const vintage = wine && formatVintage(wine.Vintage);
  const shown = vintage || placeholder || formatMessage(messages.placeholder);

  return (
    <View style={style}>
      {showTitle && <InputLabel>{title}</InputLabel>}
      <DebouncedPressable
        accessibilityHint="open vintage selection"
        accessibilityLabel={accessibilityLabel}
        accessibilityValue={{ text: shown }}
        onPress={openSheet}
        opacityEffect={false}
        pressedStyle={fieldStyles.pressed}
        style={[fieldStyles.field, !!error?.message && fieldStyles.error, pressableStyle]}
        testID={testVintageInput}
      >
        {loading || isLoading ? (
          <ActivityIndicator size={20} />
        ) : (
          <Text
            aria-hidden
            color={vintage ? gray[900] : gray[500]}
            numberOfLines={1}
            style={[styles.text, !!vintage && selectedTextStyle]}
          >
            {shown}
          </Text>
        )}
        <QuorvelIcon aria-hidden color={gray[900]} name={iconName} size={iconSize} />
      </DebouncedPressable>
      {!!error?.message && <ErrorText>{error.message}</ErrorText>}
    </View>
  );
}

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
