import { useState } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { testDateSelectButton, testMonthSelectButton, testYearSelectButton } from '@/constants/testIds';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';

import { FlexRow } from '../scaffolding/FlexRow';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { CalendarCell, CELL_HEIGHT, getColumnWidth } from './CalendarCell';
import { CalendarHeader } from './CalendarHeader';
import {
  getDays,
  getMonths,
  getWeek,
  getYears,
  isOutside,
  toNearestAllowedDay,
  turnPage,
  type CalendarView,
} from './calendarPages';

type CalendarProps = {
  /** Days are "yyyy-MM-dd" strings, which no time zone can shift. */
  day: string | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onPick: (day: string) => void;
};

export function Calendar({ day, firstDay, lastDay, onPick }: CalendarProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatDate, locale } = useIntl();
  const today = convertDateToStringWithoutTime(newDateWithoutTime());
  const [view, setView] = useState<CalendarView>('day');
  const [month, setMonth] = useState(() => toNearestAllowedDay(day ?? today, firstDay, lastDay).slice(0, 7));
  const year = month.slice(0, 4);

  const format = (text: string, options: Intl.DateTimeFormatOptions) =>
    formatDate(new Date(text), { ...options, calendar: 'gregory', timeZone: 'UTC' });
  const openMonth = (next: string) => {
    setMonth(next);
    setView('day');
  };

  return (
    <View>
      <CalendarHeader
        monthName={format(month, { month: 'long' })}
        onChangeView={setView}
        onTurnPage={(direction) => setMonth(turnPage(month, view, direction))}
        view={view}
        year={year}
      />
      <View style={styles.page}>
        {view === 'day' && (
          <>
            <FlexRow>
              {getWeek(locale).map((weekday) => (
                <Text
                  key={weekday}
                  maxFontSizeMultiplier={1}
                  numberOfLines={1}
                  style={styles.weekday}
                  variant="bodySmall"
                  weight="medium"
                >
                  {format(weekday, { weekday: 'short' })}
                </Text>
              ))}
            </FlexRow>
            <View style={styles.grid}>
              {getDays(month, locale).map((cell, index) =>
                cell ? (
                  <CalendarCell
                    columns={7}
                    isDisabled={isOutside(cell, firstDay, lastDay)}
                    isSelected={cell === day}
                    isToday={cell === today}
                    key={cell}
                    onPress={() => onPick(cell)}
                    accessibilityLabel={format(cell, { dateStyle: 'long' })}
                    testID={testDateSelectButton(new Date(`${cell}T00:00`))}
                    // Not localized: some locales would add their word for "day".
                    text={String(Number(cell.slice(-2)))}
                  />
                ) : (
                  <View key={index} style={styles.gap} />
                ),
              )}
            </View>
          </>
        )}
        {view === 'month' && (
          <View style={styles.grid}>
            {getMonths(year).map((cell) => (
              <CalendarCell
                columns={3}
                isDisabled={isOutside(cell, firstDay, lastDay)}
                isSelected={cell === month}
                key={cell}
                onPress={() => openMonth(cell)}
                testID={testMonthSelectButton(cell)}
                text={format(cell, { month: 'long' })}
              />
            ))}
          </View>
        )}
        {view === 'year' && (
          <View style={styles.grid}>
            {getYears(year).map((cell) => (
              <CalendarCell
                columns={3}
                isDisabled={isOutside(cell, firstDay, lastDay)}
                isSelected={cell === year}
                key={cell}
                onPress={() => openMonth(`${cell}${month.slice(4)}`)}
                testID={testYearSelectButton(Number(cell))}
                text={cell}
              />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

const WEEKDAYS_HEIGHT = 24;

const getStyles = themed(({ colors }) => ({
  // Room for six weeks, so that the dialog keeps its height from page to page.
  page: { height: WEEKDAYS_HEIGHT + 6 * CELL_HEIGHT },
  weekday: { color: colors.gray[800], height: WEEKDAYS_HEIGHT, textAlign: 'center', width: getColumnWidth(7) },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  gap: { height: CELL_HEIGHT, width: getColumnWidth(7) },
}));
