import type { CalendarComponents, CalendarDay } from 'react-native-ui-datepicker';

import { testDateSelectButton } from '@/constants/testIds';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { Text } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';

function DayNumber({ text, date, isSelected, isDisabled }: CalendarDay) {
  const { gray, onPrimary } = useCustomTheme().colors;
  const color = isDisabled ? gray[400] : gray[800];
  return (
    <Text
      color={isSelected ? onPrimary : color}
      maxFontSizeMultiplier={1}
      testID={testDateSelectButton(new Date(date))}
      variant={isSelected ? 'titleSmall' : 'bodyMedium'}
    >
      {text}
    </Text>
  );
}

export const calendarParts: CalendarComponents = {
  IconPrev: <QuorvelIcon name="CaretLeft" size={20} />,
  IconNext: <QuorvelIcon name="CaretRight" size={20} />,
  Day: (day) => <DayNumber {...day} />,
};
