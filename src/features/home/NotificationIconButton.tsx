import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { IconButton } from '@/design-system/pressables/IconButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';
import { UnreadDot } from '@/widgets/inbox/UnreadDot';

const messages = defineMessages({
  label: { defaultMessage: 'go to bulk imports', id: 'XJNRpVky' },
  unread: { defaultMessage: 'There are unread messages', id: 'Wo5RN8/4' },
});

const META = {
  screen_name: ROUTES.HOME,
  category: CATEGORIES.BULK_ACTION,
  entity: ENTITY.ICON_BUTTON,
  component_name: 'NotificationIconButton',
};

export function NotificationIconButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { colors, spacing } = useCustomTheme();
  const { hasUnreadMessages } = useInAppMessagesContext();

  useEffect(() => {
    track(EVENTS.VIEW_NOTIFICATIONS_BUTTON, { ...META, action: ACTIONS.VIEW });
  }, [track]);

  return (
    <View>
      <IconButton
        accessibilityHint={hasUnreadMessages ? formatMessage(messages.unread) : undefined}
        accessibilityLabel={formatMessage(messages.label)}
        analyticsMeta={{ ...META, event: EVENTS.PRESS_ICON_BUTTON, action: ACTIONS.PRESS }}
        color={colors.black}
        isTrailing
        name={hasUnreadMessages ? 'BellRinging' : 'Bell'}
        onPress={onPress}
        size={28}
      />
      {/* Aligned with the icon, which begins below the button's edge. */}
      {hasUnreadMessages && <UnreadDot style={{ top: spacing.small }} />}
    </View>
  );
}
