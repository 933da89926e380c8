import { useRef } from 'react';

import { ROUTES } from '@/constants/routes';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';

/** Returns the function that opens a sheet with all vintages of a wine. It closes before `onChosen` opens a screen. */
export function useChooseVintage(onChosen: (iWine: number) => void) {
  const openRoute = useOpenRoute();
  const { storeAddVintageProps, claimAddVintageProps } = useNonSerializablePropsContext();

  // Removes the stored props of a sheet that was closed without a choice.
  const storedPropsId = useRef<string>(undefined);
  useRunOnReturnToScreen(() => void claimAddVintageProps(storedPropsId.current));

  return (iWine: number, vintage?: string) => {
    const propsId = storeAddVintageProps({
      iWine,
      onSubmit(chosen) {
        openRoute(ROUTES.ADD_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo');
        onChosen(chosen.iWine);
      },
    });
    storedPropsId.current = propsId;
    openRoute(ROUTES.SELECT_VINTAGE_SHEET, { iWine: String(iWine), propsId, ...(vintage && { vintage }) });
  };
}
