import type { ReactNode } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { testModalScreenHeaderXButton } from '@/constants/testIds';
import { useGoBack } from '@/navigation/opening/useGoBack';

import { FlexRow } from '../scaffolding/FlexRow';
import { AppbarHeader } from '../headers/AppbarHeader';
import { BackButton } from '../pressables/BackButton';
import { IconButton } from '../pressables/IconButton';
import { KeyboardDismiss } from '../keyboard/KeyboardDismiss';
import { containerStyles } from '../text/containerStyles';
import { Text, type TextProps } from '../text/Text';
import { useTitleLines } from '../text/useTitleLines';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

export type ModalScreenHeaderProps = {
  title?: string;
  analyticsMeta?: AnalyticsMeta;
  showBackButton?: boolean;
  /** Runs instead of going back, as does `onPressClose`. */
  onPressBack?: () => void;
  showCloseButton?: boolean;
  onPressClose?: () => void;
  titleStyle?: TextProps['style'];
  style?: StyleProp<ViewStyle>;
  /** Rendered after the title, or instead of a missing one. */
  centerChildren?: ReactNode;
};

export function ModalScreenHeader({
  title,
  analyticsMeta,
  showBackButton = false,
  onPressBack,
  showCloseButton = true,
  onPressClose,
  titleStyle,
  style,
  centerChildren,
}: ModalScreenHeaderProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { gray } = theme.colors;
  const goBack = useGoBack();
  const titleLines = useTitleLines();

  const close = () => {
    Keyboard.dismiss();
    if (onPressClose) onPressClose();
    else goBack();
  };

  return (
    <KeyboardDismiss>
      <AppbarHeader style={[styles.bar, containerStyles.screenHeader, style]}>
        <View style={styles.content}>
          <FlexRow style={styles.row}>
            {showBackButton && <BackButton analyticsMeta={analyticsMeta} onPress={onPressBack} />}
            {!(centerChildren && title === undefined) && (
              <Text
                accessibilityRole="header"
                color={gray[900]}
                numberOfLines={titleLines}
                style={[styles.title, titleStyle]}
                variant="headlineMedium"
              >
                {title}
              </Text>
            )}
            {centerChildren}
            <FlexRow>
              {showCloseButton && (
                <IconButton
                  accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
                  color={gray[900]}
                  isTrailing
                  name="X"
                  onPress={close}
                  size={24}
                  testID={testModalScreenHeaderXButton}
                />
              )}
            </FlexRow>
          </FlexRow>
        </View>
      </AppbarHeader>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    alignItems: 'center',
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    // That of `AppbarHeader` would misalign the title with the form below.
    paddingHorizontal: 0,
  },
  content: { paddingHorizontal: spacing.large, width: '100%' },
  row: { justifyContent: 'space-between', width: '100%' },
  title: { flexShrink: 1, marginLeft: 0 },
}));
