import { useCallback, useRef, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { BulkImport } from '@/api/records/bulkImport';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { mapBulkImportThunk } from '@/store/bulkImports/bulkImportThunks';
import { reloadImports } from '@/store/bulkImports/reloadImports';
import { useAppDispatch } from '@/store/store';

/** Lets the member search for the wine of a line. Keeps the state of all lines, because their cards are recycled. */
export function useIdentifyWine() {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { storeSearchWineSheetProps, claimSearchWineSheetProps } = useNonSerializablePropsContext();
  const [pendingIds, setPendingIds] = useState<readonly number[]>([]);
  const storedPropsId = useRef<string>(undefined);

  // Discards the props if the sheet was closed before it mounted.
  useRunOnReturnToScreen(() => void claimSearchWineSheetProps(storedPropsId.current));

  const identify = useCallback(
    ({ iBulkImport, ImportBatchId, WineMap, UserWine1 }: BulkImport) => {
      const handleMapImport = async (iWine: number) => {
        setPendingIds((ids) => [...ids, iBulkImport]);
        const { payload: line } = await dispatch(mapBulkImportThunk({ bulkImportId: iBulkImport, iWine }));
        if (!line) await dispatch(reloadImports(ImportBatchId));
        setPendingIds((ids) => ids.filter((_, index) => index !== ids.indexOf(iBulkImport)));
      };
      const propsStoreId = storeSearchWineSheetProps({
        handleMapImport: (iWine) => void handleMapImport(iWine),
        wineName: WineMap || UserWine1 || '',
      });
      storedPropsId.current = propsStoreId;
      track(EVENTS.PRESS_BUTTON, {
        screen_name: ROUTES.BULK_IMPORT_REVIEW,
        category: CATEGORIES.BULK_ACTION,
        action: ACTIONS.PRESS,
        entity: ENTITY.ITEM_CARD,
        label: 'Identify Wine',
      });
      openRoute(ROUTES.SEARCH_WINE_SHEET, { propsStoreId });
    },
    [dispatch, openRoute, storeSearchWineSheetProps, track],
  );

  return { identify, pendingIds };
}
