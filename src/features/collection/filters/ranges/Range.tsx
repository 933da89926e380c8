import { View, type StyleProp, type TextStyle } from 'react-native';

import { testRangeMaxInput, testRangeMinInput } from '@/constants/testIds';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import { getRangeStyles } from './getRangeStyles';
import { useRangeFilter } from './useRangeFilter';

type RangeProps = Parameters<typeof useRangeFilter>[0] & {
  minLabel: string;
  maxLabel: string;
  placeholder?: string;
  leftIcon?: string;
};

const BLANK = ' ';

/** Keeps its height while there is no error. */
const ErrorLine = ({ text, style }: { text: string; style: StyleProp<TextStyle> }) =>
  text ? (
    <ErrorText style={style}>{text}</ErrorText>
  ) : (
    <Text accessible={false} style={style} variant="bodySmall">
      {BLANK}
    </Text>
  );

/** Inputs for the minimum and the maximum. Each is validated and passed on when its editing ends. */
export function Range({ minLabel, maxLabel, placeholder, leftIcon, ...filter }: RangeProps) {
  const { colors } = useCustomTheme();
  const styles = getRangeStyles(useCustomTheme());
  const screenName = useAppPathName();
  const range = useRangeFilter(filter);

  const input = {
    alwaysPassByValue: true,
    analyticsMeta: { screen_name: screenName },
    keyboardType: 'numeric',
    left: leftIcon && <QuorvelIcon color={colors.gray[500]} name={leftIcon} size={16} />,
    placeholder,
  } as const;

  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <InputLabel style={styles.column}>{minLabel}</InputLabel>
        <View style={styles.between} />
        <InputLabel style={styles.column}>{maxLabel}</InputLabel>
      </View>
      <View key={range.resetCount} style={styles.row}>
        <View style={styles.column}>
          <TextInput
            {...input}
            accessibilityLabel={minLabel}
            onChangeText={range.onChangeMin}
            onEndEditing={range.onEndEditingMin}
            testID={testRangeMinInput}
            value={range.minValText}
          />
        </View>
        <View style={styles.between}>
          <QuorvelIcon accessibilityElementsHidden color={colors.gray[500]} name="Minus" size={18} />
        </View>
        <View style={styles.column}>
          <TextInput
            {...input}
            accessibilityLabel={maxLabel}
            onChangeText={range.onChangeMax}
            onEndEditing={range.onEndEditingMax}
            testID={testRangeMaxInput}
            value={range.maxValText}
          />
        </View>
      </View>
      <View style={styles.row}>
        <ErrorLine style={styles.errorLine} text={range.minValErrorText} />
        <ErrorLine style={[styles.errorLine, styles.atEnd]} text={range.maxValErrorText} />
      </View>
    </View>
  );
}
