import { ROUTES } from '@/constants/routes';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';

/** A wine's id, which also identifies the vintage. */
export type VintageChoice = { iWine: number };

type VintageSheet = {
  iWine?: number;
  /** The imported purchase line that gets the vintage. */
  bulkImportId?: number;
  onChange?: (choice: VintageChoice) => void;
  /** Runs after `onChange`, and may open a screen: the sheet closes first. */
  onVintageSelected?: (choice: VintageChoice) => void;
};

/** Returns the function that opens the sheet with a wine's other vintages. */
export function useVintageSheet({ iWine = 0, bulkImportId, onChange, onVintageSelected }: VintageSheet) {
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { storeAddVintageProps } = useNonSerializablePropsContext();

  const onSubmit = (choice: VintageChoice) => {
    onChange?.(choice);
    goBack();
    onVintageSelected?.(choice);
  };

  return () => {
    const propsId = storeAddVintageProps({ iWine, onSubmit, bulkImportId });
    openRoute(ROUTES.SELECT_VINTAGE_SHEET, { iWine: String(iWine), propsId, vintageSelectionMode: 'edit' });
  };
}
