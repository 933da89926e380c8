import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import type { ActionMenuItemProps, SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectIsBatchImporting } from '@/store/bulkImports/bulkImportsSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useDeleteBulkImports } from '../useDeleteBulkImports';

const messages = defineMessages({
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  replace: { defaultMessage: 'Replace', id: 'Hvp+/65r' },
  identify: { defaultMessage: 'Identify Wine', id: '+wtg2csy' },
  remove: { defaultMessage: 'Remove', id: 'G/yZLul6' },
});

const rows = {
  edit: { label: 'Edit', icon: 'NotePencil', event: EVENTS.PRESS_EDIT },
  replace: { label: 'Replace', icon: 'ArrowCounterClockwise', event: EVENTS.PRESS_REPLACE_WINE },
  identify: { label: 'Identify Wine', icon: 'MagnifyingGlass', event: EVENTS.PRESS_REPLACE_WINE },
  remove: { label: 'Remove', icon: 'Trash', event: EVENTS.PRESS_REMOVE },
};

const MENU_LABEL = 'open import card action menu';

const reported = { screen_name: ROUTES.BULK_IMPORT_REVIEW, category: CATEGORIES.BULK_ACTION };

type ImportActionMenuProps = {
  bulkImportId: number;
  importBatchId: string;
  /** The line's wine is identified. */
  isMapped: boolean;
  navigateToIdentifyWine: () => void;
  navigateToReplaceWine: () => void;
};

export function ImportActionMenu({
  bulkImportId,
  importBatchId,
  isMapped,
  navigateToIdentifyWine,
  navigateToReplaceWine,
}: ImportActionMenuProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { handleDeleteBulkImports } = useDeleteBulkImports();
  const isAdding = useAppSelector((state) => selectIsBatchImporting(state, importBatchId));

  const createRow = (name: keyof typeof rows, act: () => void): ActionMenuItemProps => {
    const { label, icon, event } = rows[name];
    const press = () => {
      track(event, {
        ...reported,
        action: ACTIONS.PRESS,
        entity: ENTITY.PRIMARY_ACTION,
        container_name: CONTAINER_NAME.IMPORT_ACTION_MENU,
        label,
      });
      act();
    };
    return { label: formatMessage(messages[name]), icon, isDestructive: name === 'remove', onPress: press };
  };

  const edit = () => openRoute(ROUTES.EDIT_BULK_IMPORT, { bulkImportIds: String(bulkImportId), importBatchId });

  const { open } = useSelectSheet((): SelectSheetRequest => ({
    type: 'ActionMenu',
    options: [
      ...(isMapped
        ? [createRow('edit', edit), createRow('replace', navigateToReplaceWine)]
        : [createRow('identify', navigateToIdentifyWine)]),
      createRow('remove', () => handleDeleteBulkImports([bulkImportId])),
    ],
    analyticsMeta: { ...reported, component_name: 'ImportActionMenu', label: 'press more icon on import card' },
  }));

  return (
    <ThreeDotsButton
      accessibilityHint={MENU_LABEL}
      accessibilityLabel={MENU_LABEL}
      accessibilityRole="menu"
      analyticsMeta={{ event: EVENTS.PRESS_ICON_BUTTON, category: CATEGORIES.BULK_ACTION }}
      // Changes made now would be lost: the cellar gets the line as it was.
      disabled={isAdding}
      isTop
      isTrailing
      onPress={open}
      style={styles.inline}
    />
  );
}

// Keeps the touch target from pushing down the texts below the title.
const getStyles = themed(({ spacing }) => ({ inline: { marginBottom: -spacing.baseAndAHalf } }));
