import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { ROUTES } from '@/constants/routes';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';

type Vintage = { iWine: number };

/** Opens the form for a new vintage of a wine. What was added opens too, unless the caller wants it: then it closes the form. */
export function useAddNewVintage(onAdded?: (vintage: Vintage) => void) {
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { storeAddVintageProps, claimAddVintageProps } = useNonSerializablePropsContext();
  const parkedId = useRef<string>(undefined);

  // The form takes its props when it opens. If it was closed before that, they are removed here.
  useFocusEffect(
    useCallback(() => {
      claimAddVintageProps(parkedId.current);
      parkedId.current = undefined;
    }, [claimAddVintageProps]),
  );

  const openAddedVintage = ({ iWine }: Vintage) => {
    goBack();
    runAfterEvent(() => navigateToWineDetails({ iWine }));
  };

  return (wineId: number) => {
    const propStoreId = storeAddVintageProps({ iWine: wineId, onSubmit: onAdded ?? openAddedVintage });
    parkedId.current = propStoreId;
    openRoute(ROUTES.ADD_VINTAGE, { propStoreId });
  };
}
