import { getTextStyle } from '../text/getTextStyle';
import { themed } from '../theme/themed';

/** Keyed by the calendar's own names of its parts. */
export const getCalendarStyles = themed(({ colors, roundness, spacing }) => {
  const text = getTextStyle({ variant: 'bodyMedium', color: colors.gray[800] });
  const title = getTextStyle({ variant: 'titleSmall', color: colors.gray[800] });
  const step = {
    alignItems: 'center',
    borderColor: colors.outline,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: 40,
    justifyContent: 'center',
    width: 40,
  } as const;
  const selector = { borderColor: colors.outline, borderWidth: spacing.hairline, padding: spacing.small };
  const selectorLabel = { ...title, marginHorizontal: spacing.base };
  const cell = { borderRadius: roundness };
  const chosen = { backgroundColor: colors.primary };
  const chosenLabel = { ...title, color: colors.onPrimary };

  return {
    button_next: step,
    button_prev: step,
    month_selector: { ...selector, borderRadius: roundness },
    month_selector_label: selectorLabel,
    year_selector: { ...selector, borderRadius: roundness },
    year_selector_label: selectorLabel,
    weekday_label: getTextStyle({ variant: 'bodySmall', weight: 'medium', color: colors.gray[800] }),
    day: cell,
    today: { backgroundColor: colors.gray[100] },
    selected: chosen,
    disabled_label: { color: colors.gray[400] },
    month: cell,
    month_label: text,
    selected_month: chosen,
    selected_month_label: chosenLabel,
    year: cell,
    year_label: text,
    selected_year: chosen,
    selected_year_label: chosenLabel,
    active_year: { backgroundColor: colors.gray[100] },
  };
});
