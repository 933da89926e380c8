import { createContext, use, useRef, useState, type ReactNode } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

type BulkEditMode = {
  /** The member selects items of a list, to do something with all of them. */
  isEditing: boolean;
  toggleMode: () => void;
};

const BulkEditModeContext = createContext<Partial<BulkEditMode>>({});

/** The mode of the nearest provider; an empty record outside of all. */
export const useBulkEditMode = () => use(BulkEditModeContext);

/** Shares one mode among the screens of a stack. It is off when the stack opens. */
export function BulkEditModeProvider({ children }: { children: ReactNode }) {
  const { track } = useMixpanel();
  const [isEditing, setIsEditing] = useState(false);
  const isOn = useRef(false);

  // Whoever was handed this function before the mode changed wanted the mode that is on now.
  const toggleMode = () => {
    if (isOn.current !== isEditing) return;
    isOn.current = !isEditing;
    setIsEditing(isOn.current);
    track(isEditing ? EVENTS.EXIT_BULK_EDIT : EVENTS.ENTER_BULK_EDIT, {
      screen_name: ROUTES.BULK_IMPORT_REVIEW,
      category: CATEGORIES.BULK_ACTION,
      action: isEditing ? ACTIONS.EXIT : ACTIONS.ENTER,
      entity: ENTITY.BULK_EDIT,
    });
  };

  return <BulkEditModeContext value={{ isEditing, toggleMode }}>{children}</BulkEditModeContext>;
}
