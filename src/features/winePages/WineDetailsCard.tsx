import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Divider } from 'react-native-paper';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Card } from '@/design-system/cards/Card';
import { createCardStyles } from '@/design-system/cards/cardStyles';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ goTo: { defaultMessage: 'go to {title}', id: 'kWXt+ogi' } });

const cardStyles = createCardStyles(LightTheme, { fullwidth: false });

export const WineDetailsCard = ({ children }: { children: ReactNode }) => (
  <Card isResponsive={false} style={cardStyles.container}>
    {children}
  </Card>
);

type TitleProps = Pick<DebouncedPressableProps, 'disabled' | 'testID'> & {
  title: string;
  showForwardIcon?: boolean;
  onPressForward?: () => void;
};

function WineDetailsCardTitle({ title, showForwardIcon, onPressForward, disabled, testID }: TitleProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  if (!onPressForward) {
    return (
      <View>
        <Text accessibilityRole="header" style={styles.title} variant="headlineMedium">
          {title}
        </Text>
        <Divider />
      </View>
    );
  }
  return (
    <DebouncedPressable
      accessibilityHint={formatMessage(messages.goTo, { title })}
      accessibilityRole="link"
      disabled={disabled}
      onPress={onPressForward}
      opacityEffect={false}
      pressedStyle={styles.pressed}
      testID={testID}
    >
      <View style={styles.title}>
        <Text variant="headlineMedium">{title}</Text>
        {showForwardIcon && <QuorvelIcon color={theme.colors.gray[900]} name="CaretRight" size={20} />}
      </View>
      <Divider />
    </DebouncedPressable>
  );
}

type ContentProps = { children?: ReactNode; loading?: boolean; style?: StyleProp<ViewStyle> };

function WineDetailsCardContent({ children, loading = false, style }: ContentProps) {
  const styles = getStyles(useCustomTheme());
  return loading ? (
    <ActivityIndicator style={styles.spinner} />
  ) : (
    <View style={[styles.content, style]}>{children}</View>
  );
}

function WineDetailsCardActions({ children }: { children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  return <View style={styles.actions}>{children}</View>;
}

WineDetailsCard.Title = WineDetailsCardTitle;
WineDetailsCard.Content = WineDetailsCardContent;
WineDetailsCard.Actions = WineDetailsCardActions;

const getStyles = themed(({ colors, spacing }) => ({
  pressed: { backgroundColor: colors.gray[200] },
  title: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: spacing.large,
  },
  spinner: { marginVertical: spacing.large },
  content: { flexGrow: 1 },
  actions: { alignItems: 'center', marginTop: spacing.large },
}));
