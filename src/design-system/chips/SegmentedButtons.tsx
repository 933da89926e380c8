import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SegmentedButtonItem, type SegmentedButtonItemProps } from './SegmentedButtonItem';

type Segment<Value> = Omit<SegmentedButtonItemProps, 'accessibilityHint' | 'checked' | 'segment'> & {
  value: Value;
};

type SegmentedButtonsProps<Value> = {
  value: Value;
  /** Called for the checked segment too. */
  onValueChange: (value: Value) => void;
  buttons: Segment<Value>[];
  style?: StyleProp<ViewStyle>;
};

const getPosition = (index: number, last: number) => {
  if (index === 0) return 'first';
  return index === last ? 'last' : undefined;
};

export const SegmentedButtons = <Value extends string | number>({
  value: checkedValue,
  onValueChange,
  buttons,
  style,
}: SegmentedButtonsProps<Value>) => (
  <View style={[styles.row, style]}>
    {buttons.map(({ value, onPress, ...segment }, index) => (
      <SegmentedButtonItem
        {...segment}
        accessibilityHint={`${index + 1} of ${buttons.length}`}
        checked={value === checkedValue}
        key={value}
        onPress={(event) => {
          onPress?.(event);
          onValueChange(value);
        }}
        segment={getPosition(index, buttons.length - 1)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
