import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ insights: { defaultMessage: 'Insights', id: 'xK7rmdSj' } });

const BRAND = 'Quorvel';
const MAX_TITLE_SCALE = 1.2;

type InsightsHeaderProps = {
  /** Without it there is no back button. */
  onPressBack?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function InsightsHeader({ onPressBack, style }: InsightsHeaderProps) {
  const theme = useCustomTheme();
  const { primary } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const afterSpace = ` ${formatMessage(messages.insights)}`;
  const title = `${BRAND}${afterSpace}`;
  useScreenTitle(title);
  return (
    <BottomSheetScreenHeader
      accessibilityValue={{ text: title }}
      maxFontSizeMultiplier={MAX_TITLE_SCALE}
      onPressBack={onPressBack}
      onPressClose={goBack}
      showBackButton={!!onPressBack}
      style={style}
      title={BRAND}
      titleChildren={
        <>
          <Text color={primary} maxFontSizeMultiplier={MAX_TITLE_SCALE} variant="headlineMedium">
            {afterSpace}
          </Text>
          <QuorvelIcon color={primary} name="SparkleFill" size={12} style={styles.sparkle} />
        </>
      }
    />
  );
}

const getStyles = themed(() => ({
  sparkle: { alignSelf: 'flex-start' },
}));
