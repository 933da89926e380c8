import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { createContext, use, type ReactNode } from 'react';

import { useBackKey } from '@/platform/backKey/useBackKey';
import { Overlay } from '@/platform/elements/overlay';

import { baseSheetOptions } from './baseSheetOptions';
import { CustomBottomSheetBackdrop } from './CustomBottomSheetBackdrop';
import { Sheet, type SheetOptions } from './Sheet';

const LeaveContext = createContext<() => void>(() => {});

const Backdrop = (props: BottomSheetBackdropProps) => (
  <CustomBottomSheetBackdrop {...props} onPress={use(LeaveContext)} />
);

export type ModalSheetProps = {
  options?: SheetOptions;
  /** Closes the sheet, which then runs `onExited`. */
  leaving: boolean;
  onExited: () => void;
  /** Runs when the member taps the backdrop, or presses the back key or Escape. */
  onLeave: () => void;
  children: ReactNode;
};

/** A sheet over the whole app, without a route. */
export function ModalSheet({ options, leaving, onExited, onLeave, children }: ModalSheetProps) {
  // Otherwise the browser's back button would leave the screen below.
  useBackKey(leaving ? undefined : onLeave);
  // The content of a closing sheet is already saved or discarded.
  const leave = () => {
    if (!leaving) onLeave();
  };
  return (
    <LeaveContext.Provider value={leave}>
      <Overlay isLeaving={leaving} onLeave={leave}>
        <Sheet
          leaving={leaving}
          onClose={onExited}
          onExited={onExited}
          options={{ ...baseSheetOptions, backdropComponent: Backdrop, ...options }}
        >
          {children}
        </Sheet>
      </Overlay>
    </LeaveContext.Provider>
  );
}
