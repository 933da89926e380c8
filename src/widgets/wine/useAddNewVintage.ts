import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { ROUTES } from '@/constants/routes';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';

type Vintage = { iWine: number };

/**
 * Returns the function that opens the form for a new vintage of a wine. Afterwards opens the new vintage, unless
 * `onAdded` is given, which must close the form itself.
 */
export function useAddNewVintage(onAdded?: (vintage: Vintage) => void) {
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { storeAddVintageProps, claimAddVintageProps } = useNonSerializablePropsContext();
  const storedPropsId = useRef<string>(undefined);

  // The form claims its props when it opens. If it was closed before that, they are removed here.
  useFocusEffect(
    useCallback(() => {
      claimAddVintageProps(storedPropsId.current);
      storedPropsId.current = undefined;
    }, [claimAddVintageProps]),
  );

  const openAddedVintage = ({ iWine }: Vintage) => {
    goBack();
    navigateToWineDetails({ iWine });
  };

  return (wineId: number) => {
    const propStoreId = storeAddVintageProps({ iWine: wineId, onSubmit: onAdded ?? openAddedVintage });
    storedPropsId.current = propStoreId;
    openRoute(ROUTES.ADD_VINTAGE, { propStoreId });
  };
}
