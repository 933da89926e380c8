import { useIntl } from 'react-intl';

import { testMonthButton, testNextButton, testPrevButton, testYearButton } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { FlexRow } from '../scaffolding/FlexRow';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { IconButton } from '../pressables/IconButton';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import type { CalendarView } from './calendarPages';

const messages = defineMessages({
  previous: { defaultMessage: 'Previous', id: 'JJNc3cbY' },
  next: { defaultMessage: 'Next', id: '9+DdtuCq' },
});

type CalendarHeaderProps = {
  monthName: string;
  year: string;
  view: CalendarView;
  onChangeView: (view: CalendarView) => void;
  onTurnPage: (direction: 1 | -1) => void;
};

export function CalendarHeader({ monthName, year, view, onChangeView, onTurnPage }: CalendarHeaderProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();

  const renderSelector = (text: string, target: CalendarView, testID: string) => (
    <DebouncedPressable
      accessibilityState={{ expanded: view === target }}
      onPress={() => onChangeView(view === target ? 'day' : target)}
      style={styles.selector}
      testID={testID}
    >
      <Text maxFontSizeMultiplier={1} style={styles.selectorText} variant="titleSmall">
        {text}
      </Text>
    </DebouncedPressable>
  );

  return (
    <FlexRow style={styles.header}>
      <IconButton
        accessibilityLabel={formatMessage(messages.previous)}
        name="CaretLeft"
        onPress={() => onTurnPage(-1)}
        size={20}
        style={styles.button}
        testID={testPrevButton}
      />
      <FlexRow style={styles.selectors}>
        {renderSelector(monthName, 'month', testMonthButton)}
        {renderSelector(year, 'year', testYearButton)}
      </FlexRow>
      <IconButton
        accessibilityLabel={formatMessage(messages.next)}
        name="CaretRight"
        onPress={() => onTurnPage(1)}
        size={20}
        style={styles.button}
        testID={testNextButton}
      />
    </FlexRow>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  header: { justifyContent: 'space-between', paddingVertical: spacing.base },
  button: {
    borderColor: colors.outline,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: 40,
    width: 40,
  },
  selectors: { gap: spacing.base },
  selector: {
    borderColor: colors.outline,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    padding: spacing.small,
  },
  selectorText: { marginHorizontal: spacing.base },
}));
