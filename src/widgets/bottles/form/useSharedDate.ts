import { useState } from 'react';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { isMistypedDate } from '@/design-system/dates/typedDay';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';

/**
 * Bottles that differ in both of their dates and get one of them get the other with it, until the member has left the field:
 * a corrected digit counts for both.
 */
export function useSharedDate(dates: readonly FormDate[]) {
  const [isShared, setIsShared] = useState(false);
  const areBothMixed = dates.every((date) => date === MULTIPLE_BOTTLE_DEFAULT_VALUE);
  return {
    startChange: () => setIsShared(areBothMixed),
    isForBoth: (day: FormDate): day is Date => isShared && day instanceof Date && !isMistypedDate(day),
  };
}
