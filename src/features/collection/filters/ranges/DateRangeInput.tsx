import { useWindowDimensions, View } from 'react-native';

import { testEndDateInput, testStartDateInput } from '@/constants/testIds';
import { DatePicker } from '@/design-system/dates/DatePicker';
import { useOnLayoutHeightWidth } from '@/design-system/forms/useOnLayoutHeightWidth';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { getRangeStyles, MIDDLE_WIDTH } from './getRangeStyles';

export type DateRange = { startDate?: Date; endDate?: Date };

type DateRangeInputProps = DateRange & {
  startLabel: string;
  endLabel: string;
  /** The first and the last day that can be chosen. */
  startLimit?: string;
  endLimit?: string;
  onChange: (range: DateRange) => void;
  errorText?: string;
  startPlaceholder?: string;
  endPlaceholder?: string;
};

/** Minimum width of a field: the space beside the date, and the date itself, which scales with the font. */
const BESIDE_DATE = 72;
const DATE_WIDTH = 78;

export function DateRangeInput({
  startLabel,
  endLabel,
  startDate,
  endDate,
  startLimit,
  endLimit,
  onChange,
  errorText,
  startPlaceholder,
  endPlaceholder,
}: DateRangeInputProps) {
  const { colors } = useCustomTheme();
  const styles = getRangeStyles(useCustomTheme());
  const { fontScale } = useWindowDimensions();
  const fullDate = { minWidth: BESIDE_DATE + DATE_WIDTH * Math.min(fontScale, MAX_FONT_SCALE) };
  const { currentWidthOfView, captureHeightAndWidthOfView } = useOnLayoutHeightWidth({ defaultWidth: Infinity });
  const isOneLine = 2 * fullDate.minWidth + MIDDLE_WIDTH <= currentWidthOfView;

  const picker = {
    align: 'none',
    error: !!errorText,
    maxDate: endLimit,
    minDate: startLimit,
  } as const;

  return (
    <View style={styles.container}>
      <View onLayout={captureHeightAndWidthOfView} style={[styles.row, styles.wrapping]}>
        <View style={[styles.column, fullDate]}>
          <InputLabel>{startLabel}</InputLabel>
          <DatePicker
            {...picker}
            accessibilityHint={startLabel}
            onChange={(date) => onChange({ startDate: date, endDate })}
            placeholder={startPlaceholder}
            testID={testStartDateInput}
            value={startDate}
          />
        </View>
        {isOneLine && (
          <View style={[styles.between, styles.besideField]}>
            <QuorvelIcon accessibilityElementsHidden color={colors.gray[500]} name="Minus" size={18} />
          </View>
        )}
        <View style={[styles.column, fullDate]}>
          <InputLabel>{endLabel}</InputLabel>
          <DatePicker
            {...picker}
            accessibilityHint={endLabel}
            onChange={(date) => onChange({ startDate, endDate: date })}
            placeholder={endPlaceholder}
            testID={testEndDateInput}
            value={endDate}
          />
        </View>
      </View>
      {!!errorText && <ErrorText>{errorText}</ErrorText>}
    </View>
  );
}
