import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** Lets two labels with their counts fit side by side on the smallest phones, and wrap with large text. */
const MIN_BUTTON_WIDTH = 136;
/** The largest scale at which the longest label fits on these phones. */
const MAX_LABEL_SCALE = 1.7;

type FooterButton = Pick<ButtonProps, 'disabled' | 'label' | 'loading' | 'mode' | 'onPress' | 'testID'>;

export function FooterButtons({ buttons }: { buttons: readonly FooterButton[] }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const minWidth = MIN_BUTTON_WIDTH * Math.min(fontScale, MAX_LABEL_SCALE);
  return (
    <View style={[styles.bar, { paddingBottom: bottom + theme.spacing.large }]}>
      <FlexRow style={[containerStyles.maxWidthContainer, styles.buttons]}>
        {buttons.map((button) => (
          <Button
            {...button}
            key={button.testID}
            labelStyle={!button.loading && styles.label}
            maxFontSizeMultiplier={MAX_LABEL_SCALE}
            style={[styles.button, { minWidth }]}
          />
        ))}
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
