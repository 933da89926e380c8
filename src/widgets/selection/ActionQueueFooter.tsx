import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { testFooterPrimaryButton, testFooterSecondaryButton } from '@/constants/testIds';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { useBulkEditMode } from './BulkEditModeProvider';
import { FooterButtons } from './FooterButtons';

const messages = defineMessages({ edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' } });

type ActionQueueFooterProps<Id> = {
  primaryActionLabel: string;
  /** Receives the selected ids in bulk-edit mode. */
  onPrimaryActionPress: (ids?: Id[]) => void;
  onEditBulkPress: (selected: ReadonlySet<Id>) => void;
  selected: ReadonlySet<Id>;
  loading: boolean;
  analyticsMeta?: AnalyticsMeta;
};

/** The actions of a list. In bulk-edit mode they apply to the selected items, and are hidden while there are none. */
export function ActionQueueFooter<Id extends string | number>({
  primaryActionLabel,
  onPrimaryActionPress,
  onEditBulkPress,
  selected,
  loading,
  analyticsMeta,
}: ActionQueueFooterProps<Id>) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const pathName = useAppPathName();
  const { isEditing } = useBulkEditMode();
  if (isEditing && !selected.size) return null;

  const withCount = (label: string) => (isEditing ? `${label} (${selected.size})` : label);
  const reported = {
    ...analyticsMeta,
    screen_name: pathName,
    action: ACTIONS.PRESS,
    variant: isEditing ? VARIANT.BULK_EDIT : 'default',
  };

  const edit = () => {
    track(EVENTS.PRESS_SECONDARY_ACTION, { ...reported, entity: ENTITY.SECONDARY_ACTION, label: withCount('Edit') });
    onEditBulkPress(selected);
  };
  const act = () => {
    const label = withCount(primaryActionLabel);
    track(EVENTS.PRESS_PRIMARY_ACTION, { ...reported, entity: ENTITY.PRIMARY_ACTION, label });
    if (isEditing) onPrimaryActionPress([...selected]);
    else onPrimaryActionPress();
  };

  const editButton = {
    disabled: loading,
    label: withCount(formatMessage(messages.edit)),
    mode: 'outlined' as const,
    onPress: edit,
    testID: testFooterSecondaryButton,
  };
  const mainButton = {
    label: withCount(primaryActionLabel),
    loading,
    onPress: act,
    testID: testFooterPrimaryButton,
  };
  return <FooterButtons buttons={isEditing ? [editButton, mainButton] : [mainButton]} />;
}
