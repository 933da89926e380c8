import { useEffect, useEffectEvent } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import type { SelectOption } from '../../lists/SelectOption';
import type { ActionMenuItemProps, BottleSelection, SelectSheetRequest } from './SelectSheetRequest';

export type Choice = SelectOption | ActionMenuItemProps | BottleSelection;

const describeChoice = (choice: Choice) => ('label' in choice ? choice.label : choice.value.join(', '));

/** Tracks that the sheet was opened, and returns the function that tracks a choice. */
export function useSheetEvents({ title, type, analyticsMeta }: SelectSheetRequest) {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const describe = (...more: string[]) => [title, type, ...more].filter(Boolean).join(' - ');

  const sendOpened = useEffectEvent(() =>
    track(EVENTS.OPEN_ACTION_SHEET, {
      ...analyticsMeta,
      category: CATEGORIES.NAVIGATION,
      action: ACTIONS.VIEW,
      screen_name: screenName,
      component_name: 'EventAction',
      entity: ENTITY.SHEET,
      label: describe(),
    }),
  );
  useEffect(() => sendOpened(), []);

  return (choice: Choice) =>
    track(EVENTS.PRESS_SHEET_ITEM, {
      ...analyticsMeta,
      category: CATEGORIES.LIST_ITEM,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'EventAction pressable item',
      entity: ENTITY.SHEET,
      label: describe(describeChoice(choice)),
    });
}
