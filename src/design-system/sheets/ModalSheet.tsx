import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { createContext, use, type ReactNode } from 'react';

import { CoveringLayer } from '@/platform/coveringLayer';

import { Sheet, type SheetOptions } from './Sheet';
import { baseSheetOptions } from './baseSheetOptions';
import { useIsFirstPressOver } from './useIsFirstPressOver';

const LeaveContext = createContext<() => void>(() => {});

function Backdrop(props: BottomSheetBackdropProps) {
  const leave = use(LeaveContext);
  const closes = useIsFirstPressOver();
  return (
    <BottomSheetBackdrop
      {...props}
      accessibilityHint="Tap to close the Bottom Sheet"
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      onPress={closes ? leave : undefined}
      // Stays where it is: `onPress` decides.
      pressBehavior={0}
    />
  );
}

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
export const ModalSheet = ({ options, leaving, onGone, onLeave, children }: ModalSheetProps) => (
  <LeaveContext.Provider value={onLeave}>
    <CoveringLayer onLeave={onLeave}>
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
