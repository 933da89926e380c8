import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { createContext, use, type ReactNode } from 'react';

import { useBackKey } from '@/platform/backKey/useBackKey';
import { CoveringLayer } from '@/platform/elements/coveringLayer';

import { baseSheetOptions } from './baseSheetOptions';
import { CustomBottomSheetBackdrop } from './CustomBottomSheetBackdrop';
import { Sheet, type SheetOptions } from './Sheet';

const LeaveContext = createContext<() => void>(() => {});

const Backdrop = (props: BottomSheetBackdropProps) => (
  <CustomBottomSheetBackdrop {...props} onPress={use(LeaveContext)} />
);

export type ModalSheetProps = {
  options?: SheetOptions;
  /** Slides away, then runs `onGone`. */
  leaving: boolean;
  onGone: () => void;
  /** Runs when the member turns away from the sheet: by a tap beside it, the back key or Escape. */
  onLeave: () => void;
  children: ReactNode;
};

/** A sheet over the whole app that belongs to no route. */
export function ModalSheet({ options, leaving, onGone, onLeave, children }: ModalSheetProps) {
  // Browsers would leave the screen below.
  useBackKey(leaving ? undefined : onLeave);
  // What slides away has been saved, or given up.
  const leave = () => {
    if (!leaving) onLeave();
  };
  return (
    <LeaveContext.Provider value={leave}>
      <CoveringLayer isLeaving={leaving} onLeave={leave}>
        <Sheet
          leaving={leaving}
          onClose={onGone}
          onGone={onGone}
          options={{ ...baseSheetOptions, backdropComponent: Backdrop, ...options }}
        >
          {children}
        </Sheet>
      </CoveringLayer>
    </LeaveContext.Provider>
  );
}
