import { createContext, use, useRef, useState, type ReactNode } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

type BulkEditMode = {
  /** The member is selecting items of a list for a bulk action. */
  isEditing: boolean;
  toggleMode: () => void;
};

const BulkEditModeContext = createContext<Partial<BulkEditMode>>({});

/** The mode of the nearest provider, or an empty object without one. */
export const useBulkEditMode = () => use(BulkEditModeContext);

/** Shares one mode among the screens of a stack. It is off when the stack opens. */
export function BulkEditModeProvider({ children }: { children: ReactNode }) {
  const { track } = useMixpanel();
  const [isEditing, setIsEditing] = useState(false);
  const isOn = useRef(false);

  // A stale function is a no-op: the mode has already changed to the one that its caller wanted.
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
