import { useMemo, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TALL_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { CoveredPart } from '@/platform/elements/overlay';

import { useCentredMargin } from '../../scaffolding/useCentredMargin';
import { ModalSheet } from '../ModalSheet';
import type { SheetOptions } from '../Sheet';
import { useDynamicSnapPoint } from '../sheetHeights';
import { BottomSheetModalContext } from './BottomSheetModalContext';
import { EventActionWithModal } from './EventActionWithModal';
import type { SelectSheetRequest } from './SelectSheetRequest';
import { useOneSheet } from './useOneSheet';

/** Lists with more rows open in a tall sheet instead of one that fits its content. */
const ROW_LIMIT = { phone: 8, tabletLandscape: 6 };

function useChoiceSheetOptions() {
  const { top } = useSafeAreaInsets();
  const centredStyle = useCentredMargin();
  const rowLimit = useIsTabletLandscape() ? ROW_LIMIT.tabletLandscape : ROW_LIMIT.phone;
  const { getDynamicSnapPoint } = useDynamicSnapPoint();

  return (request: SelectSheetRequest): SheetOptions => {
    const rows = request.type === 'BottleSelection' ? Infinity : (request.options?.length ?? 0);
    return {
      title: request.title,
      topInset: top,
      style: [centredStyle, request.customContainerStyle] as SheetOptions['style'],
      footerComponent: request.footerComponent,
      ...(rows > rowLimit ? { snapPoints: [TALL_BOTTOM_SHEET_SNAPPOINT] } : getDynamicSnapPoint({ arrayLength: rows })),
    };
  };
}

/** Hosts the one sheet for all select lists and action menus below it. */
export function EventActionModalProvider({ children }: { children: ReactNode }) {
  const { sheet, open, close, forget } = useOneSheet<SelectSheetRequest>();
  const getOptions = useChoiceSheetOptions();

  const sharedSheet = useMemo(() => ({ openModal: open, closeModal: () => close() }), [close, open]);

  return (
    <BottomSheetModalContext.Provider value={sharedSheet}>
      <CoveredPart isCovered={!!sheet && !sheet.leaving}>{children}</CoveredPart>
      {sheet && (
        <ModalSheet
          key={sheet.sheetKey}
          leaving={sheet.leaving}
          onExited={forget}
          onLeave={() => close()}
          options={getOptions(sheet.request)}
        >
          <EventActionWithModal
            {...sheet.request}
            key={sheet.contentKey}
            // No-op if the choice has already opened the next request in the same sheet.
            close={() => close(sheet.contentKey)}
          />
        </ModalSheet>
      )}
    </BottomSheetModalContext.Provider>
  );
}
