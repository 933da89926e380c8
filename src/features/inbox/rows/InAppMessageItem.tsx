import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { InboxMessage } from '@/api/records/inboxMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { UnreadDot } from '@/widgets/inbox/UnreadDot';

import { useInAppMessageItem } from './useInAppMessageItem';
import { useOpenMessage } from './useOpenMessage';

const messages = defineMessages({ unread: { defaultMessage: 'unread', id: '6E3lYfz7' } });

/** The icon and the buttons leave little space for large text. */
const MAX_ROW_FONT_SCALE = 1.3;

type InAppMessageItemProps = { message: InboxMessage; style?: StyleProp<ViewStyle> };

export function InAppMessageItem({ message, style }: InAppMessageItemProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { icon, title, subtitle, actionButtons, timeString } = useInAppMessageItem(message);
  const open = useOpenMessage(message);
  const rest = title ? ` ${subtitle}` : subtitle;

  // Otherwise screen readers would begin with the icon's label, which doesn't describe the press.
  const words = decodeHtmlEntities(`${title}${rest} ${timeString}`).trim();
  const label = message.read ? words : `${words}, ${formatMessage(messages.unread)}`;

  const content = (
    <>
      <View>
        {icon}
        {!message.read && <UnreadDot label={formatMessage(messages.unread)} />}
      </View>
      <View style={styles.texts}>
        <Text maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} style={styles.sentence} variant="bodySmall">
          <Text maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} variant="bodySmall" weight="semibold">
            {title}
          </Text>
          {rest}
        </Text>
        {!!timeString && (
          <Text color={theme.colors.gray[600]} maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} variant="bodyXS">
            {timeString}
          </Text>
        )}
      </View>
      {open && !actionButtons && <QuorvelIcon color={theme.colors.gray[700]} name="CaretRight" size={20} />}
    </>
  );

  return (
    <View style={[containerStyles.maxWidthContainer, styles.row, style]}>
      {open ? (
        <DebouncedPressable
          accessibilityLabel={label}
          onPress={open}
          opacityEffect={false}
          pressedStyle={styles.pressed}
          style={styles.main}
        >
          {content}
        </DebouncedPressable>
      ) : (
        <View style={styles.main}>{content}</View>
      )}
      {actionButtons && <View style={styles.buttons}>{actionButtons}</View>}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  // A Hebrew or Arabic name at the start would turn the whole sentence right-to-left.
  sentence: { writingDirection: 'ltr' },
  // Buttons that don't fit beside the text wrap below it.
  row: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    columnGap: spacing.base,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.smaller,
  },
  main: {
    alignItems: 'center',
    borderRadius: roundness,
    flex: 1,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    minHeight: 56,
    minWidth: 180,
    padding: spacing.base,
  },
  pressed: { backgroundColor: colors.gray[100] },
  texts: { flex: 1, gap: spacing.smallest },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.base,
    justifyContent: 'flex-end',
    marginLeft: 'auto',
    maxWidth: '100%',
    padding: spacing.base,
    paddingLeft: 0,
  },
}));
