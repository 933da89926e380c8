import { useWindowDimensions, View } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { testFooterPrimaryButton, testFooterSecondaryButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { containerStyles } from '@/design-system/text/containerStyles';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { useBulkEditMode } from './BulkEditModeProvider';

/** Two labels with their counts stand side by side on the smallest phones, and one above the other in large text. */
const BUTTON_ROOM = 136;

const messages = defineMessages({ edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' } });

type ActionQueueFooterProps<Id> = {
  primaryActionLabel: string;
  /** Gets the selected ids while the member selects. */
  onPrimaryActionPress: (ids?: Id[]) => void;
  onEditBulkPress: (selected: ReadonlySet<Id>) => void;
  selected: ReadonlySet<Id>;
  loading: boolean;
  analyticsMeta?: AnalyticsMeta;
};

/**
 * What can be done with a list; it stands below the list, which takes the rest of the screen. In bulk-edit mode it is
 * about the selected items, and there only when there are some.
 */
export function ActionQueueFooter<Id extends string | number>({
  primaryActionLabel,
  onPrimaryActionPress,
  onEditBulkPress,
  selected,
  loading,
  analyticsMeta,
}: ActionQueueFooterProps<Id>) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const pathName = useAppPathName();
  const { isEditing } = useBulkEditMode();
  if (isEditing && !selected.size) return null;

  const buttonStyle = [styles.button, { minWidth: BUTTON_ROOM * Math.min(fontScale, MAX_FONT_SCALE) }];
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

  return (
    <View style={[styles.bar, { paddingBottom: bottom + theme.spacing.large }]}>
      <FlexRow style={[containerStyles.maxWidthContainer, styles.buttons]}>
        {isEditing && (
          <Button
            disabled={loading}
            label={withCount(formatMessage(messages.edit))}
            labelStyle={styles.label}
            mode="outlined"
            onPress={edit}
            style={buttonStyle}
            testID={testFooterSecondaryButton}
          />
        )}
        <Button
          label={withCount(primaryActionLabel)}
          labelStyle={!loading && styles.label}
          loading={loading}
          onPress={act}
          style={buttonStyle}
          testID={testFooterPrimaryButton}
        />
      </FlexRow>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    backgroundColor: colors.white,
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
  },
  buttons: { flexWrap: 'wrap', gap: spacing.base },
  button: { flexBasis: 0, flexGrow: 1 },
  label: { marginHorizontal: spacing.base },
}));
