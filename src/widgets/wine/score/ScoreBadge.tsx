import { useIntl } from 'react-intl';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text, type TextProps } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { getScoreText, NOT_RATED } from './getScoreText';

const messages = defineMessages({
  notRated: { defaultMessage: 'Not rated', id: 'X2wFAXxj' },
  label: { defaultMessage: '{variant} score {score}', id: '2VpisflV' },
});

const INITIALS = 'QV';

type ScoreBadgeProps = {
  score?: number | string | null;
  /** Whose score it is; "selected" marks the vintage on screen. */
  variant?: 'my' | 'community' | 'pro' | 'selected';
  icon?: string;
  qvBadge?: boolean;
  textVariant?: TextProps['variant'];
  elevated?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  allowFontScaling?: boolean;
};

export function ScoreBadge({
  score,
  variant = 'my',
  icon,
  qvBadge = false,
  textVariant = 'bodySmall',
  elevated = false,
  viewStyle,
  textStyle,
  allowFontScaling,
}: ScoreBadgeProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const text = getScoreText(score);
  const color = variant === 'selected' ? theme.colors.white : theme.colors.gray[900];

  return (
    <View
      accessible
      accessibilityLabel={
        text === NOT_RATED ? formatMessage(messages.notRated) : formatMessage(messages.label, { variant, score: text })
      }
      style={[styles.pill, styles[variant], elevated && styles.elevated, viewStyle]}
    >
      {icon && <QuorvelIcon color={color} name={icon} size={12} />}
      {qvBadge && (
        <View style={styles.mark}>
          <Text allowFontScaling={false} style={styles.initials} weight="bold">
            {INITIALS}
          </Text>
        </View>
      )}
      <Text
        allowFontScaling={allowFontScaling}
        color={color}
        numberOfLines={1}
        style={textStyle}
        variant={textVariant}
        weight="semibold"
      >
        {text}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  pill: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderRadius: MAX_BORDER_RADIUS,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.smaller,
    justifyContent: 'center',
    minWidth: 36,
    paddingHorizontal: spacing.small,
    paddingVertical: spacing.hairline,
  },
  my: { borderColor: colors.black },
  community: { borderColor: colors.gray[200] },
  pro: { borderColor: colors.gray[200] },
  selected: { backgroundColor: colors.rose[800], borderColor: colors.rose[800] },
  elevated: { boxShadow: '0 1px 3px rgba(24, 24, 27, 0.16)' },
  mark: {
    alignItems: 'center',
    backgroundColor: colors.rose[800],
    borderRadius: MAX_BORDER_RADIUS,
    height: 14,
    justifyContent: 'center',
    width: 14,
  },
  initials: { color: colors.white, fontSize: 7, letterSpacing: 0, lineHeight: 10 },
}));
