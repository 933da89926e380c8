import { useState } from 'react';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { isInvalidDate } from '@/design-system/dates/dateInput';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';

/** If both dates are "Multiple", entering one sets both. So does each correction until the member leaves the field. */
export function useSharedDate(dates: readonly FormDate[]) {
  const [isShared, setIsShared] = useState(false);
  const areBothMixed = dates.every((date) => date === MULTIPLE_BOTTLE_DEFAULT_VALUE);
  return {
    startChange: () => setIsShared(areBothMixed),
    isForBoth: (day: FormDate): day is Date => isShared && day instanceof Date && !isInvalidDate(day),
  };
}
