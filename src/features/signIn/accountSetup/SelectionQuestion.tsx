/*
 * Lays out a question with its options and the footer, for single and multiple choice alike. The
 * caller owns the selection: a press goes out through onChange, and the new selectedValues come
 * back as a prop. Their shape alone decides the mode, so a multiple-choice caller has to start
 * with an empty array, not undefined.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { DEFAULT_FOOTER_HEIGHT } from '@/constants/layout';
import { useOnLayoutHeightWidth } from '@/design-system/forms/useOnLayoutHeightWidth';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { AccountSetupFooter } from './AccountSetupFooter';
import { OptionButton, type OptionLabelProps } from './OptionButton';

/**
 * Added to the footer height: a footer of 90 gives a padding of 122, so the last option can scroll
 * clear of the bar.
 */
const SPACE_ABOVE_FOOTER = 32;

/**
 * NoInfer keeps selectedValues from taking part in the inference of Value, which comes from the
 * other props, such as options. The values double as React keys, so they have to be unique within
 * a question.
 */
type SelectionQuestionProps<Value extends string> = {
  title: string;
  options: { value: Value; label?: string; description?: string }[];
  /** An array if several options can be selected, otherwise a single value. */
  selectedValues: NoInfer<Value>[] | NoInfer<Value> | undefined;
  onChange: (value: Value) => void;
  onSkip: () => void;
  onNext: () => void | Promise<void>;
  renderLabel?: (option: OptionLabelProps) => ReactNode;
  testID: string;
};

export function SelectionQuestion<Value extends string>({
  title,
  options,
  selectedValues,
  onChange,
  onSkip,
  onNext,
  renderLabel,
  testID,
}: SelectionQuestionProps<Value>) {
  const styles = getStyles(useCustomTheme());
  const { currentHeightOfView, captureHeightAndWidthOfView } = useOnLayoutHeightWidth({
    defaultHeight: DEFAULT_FOOTER_HEIGHT,
  });
  const isList = Array.isArray(selectedValues);

  // Only the left and right edges are inset here, because the footer adds the bottom inset itself.
  // `length` serves both modes: undefined and an empty array disable Next, while a single value
  // enables it as a non-empty string. An option without a label shows its raw value.
  return (
    <SafeAreaView edges={['left', 'right']} style={styles.page} testID={testID}>
      <ScrollView contentContainerStyle={{ paddingBottom: currentHeightOfView + SPACE_ABOVE_FOOTER }}>
        <View style={[styles.content, useColumnInset()]}>
          <Text accessibilityRole="header" style={styles.title} variant="headlineLarge">
            {title}
          </Text>
          {options.map(({ value, label, description }, index) => (
            <OptionButton
              description={description}
              isMultiSelect={isList}
              key={value}
              label={label || value}
              onPress={() => onChange(value)}
              renderLabel={renderLabel}
              selected={isList ? selectedValues.includes(value) : selectedValues === value}
              testID={`option-${index}-radio-input`}
            />
          ))}
        </View>
      </ScrollView>
      <AccountSetupFooter
        nextDisabled={!selectedValues?.length}
        onLayout={captureHeightAndWidthOfView}
        onNext={onNext}
        onSkip={onSkip}
      />
    </SafeAreaView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  page: { backgroundColor: colors.background, flex: 1 },
  content: { gap: spacing.baseAndAHalf, paddingVertical: spacing.large },
  title: { marginVertical: spacing.large, textAlign: 'center' },
}));
