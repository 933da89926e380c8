import { Keyboard, View } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { AppbarHeader } from '@/design-system/headers/AppbarHeader';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { IconButton } from '@/design-system/pressables/IconButton';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { useTitleLines } from '@/design-system/text/useTitleLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { defineMessages } from '@/utils/defineMessages';

import { useBulkEditMode } from './BulkEditModeProvider';

const messages = defineMessages({ done: { defaultMessage: 'Done', id: 'JXdbo8Vn' } });

const ENTER_LABEL = 'Enter bulk edit mode';

type BulkEditHeaderProps = {
  title?: string;
  summary?: string;
  analyticsMeta?: AnalyticsMeta;
  /** `false` hides the button for bulk-edit mode, for example while the list is empty. */
  canEdit?: boolean;
  /** Replaces entering bulk-edit mode, for lists that can't always be edited. */
  onPressBulkEdit?: () => void;
  /** Replaces going back. */
  onPressClose?: () => void;
};

/** Header of a list with a bulk-edit mode, in which "Done" replaces the other buttons. */
export function BulkEditHeader({
  title,
  summary,
  analyticsMeta,
  canEdit = true,
  onPressBulkEdit,
  onPressClose,
}: BulkEditHeaderProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { isEditing, toggleMode } = useBulkEditMode();
  const goBack = useGoBack();
  const titleLines = useTitleLines();

  const close = () => {
    Keyboard.dismiss();
    if (onPressClose) onPressClose();
    else goBack();
  };

  const icons = (
    <>
      {canEdit && (
        <IconButton
          accessibilityLabel={ENTER_LABEL}
          color={theme.colors.black}
          name="BulkActions"
          onPress={onPressBulkEdit ?? toggleMode}
          size={28}
          testID="bulk-edit-mode-button"
        />
      )}
      <IconButton
        accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
        analyticsMeta={{
          ...analyticsMeta,
          action: ACTIONS.PRESS,
          entity: ENTITY.BACK,
          category: analyticsMeta?.category ?? CATEGORIES.GENERIC_BACK,
        }}
        color={theme.colors.black}
        isTrailing
        name="X"
        onPress={close}
        size={28}
      />
    </>
  );

  return (
    <KeyboardDismiss>
      <AppbarHeader style={[containerStyles.screenHeader, styles.bar]}>
        <View style={styles.texts}>
          {/* Some screens set their title later: until then, there is no heading. */}
          <Text accessibilityRole={title ? 'header' : undefined} numberOfLines={titleLines} variant="headlineMedium">
            {title}
          </Text>
          {!!summary && (
            <Text color={theme.colors.gray[500]} variant="bodySmall">
              {summary}
            </Text>
          )}
        </View>
        {isEditing ? (
          <ScreenHeaderAction
            accessibilityHint="Exit bulk edit mode"
            isTrailing
            label={formatMessage(messages.done)}
            onPress={toggleMode}
          />
        ) : (
          icons
        )}
      </AppbarHeader>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    // Several lines of large text need more height than other headers have.
    height: 'auto',
    minHeight: containerStyles.screenHeader.height,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.smaller,
  },
  texts: { flex: 1 },
}));
