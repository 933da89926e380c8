/*
 * Draws the Skip and Next bar of the setup pages. Pressing Next shows a loading state around the
 * caller's work, while Skip goes straight to the caller. The bar floats over the bottom of its
 * parent, so it hands out onLayout to let the page measure it.
 */
import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/design-system/buttons/Button';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  skip: { id: '/4tOwTiC', defaultMessage: 'Skip' },
  next: { id: '9+DdtuCq', defaultMessage: 'Next' },
});

type AccountSetupFooterProps = Pick<ViewProps, 'onLayout'> & {
  onSkip: () => void;
  /** The button is busy until the promise resolves. */
  onNext: () => void | Promise<void>;
  /**
   * Falls back to the translated "Next" when missing or empty.
   */
  nextLabel?: string;
  nextDisabled?: boolean;
};

/** Covers the end of the page, which has to add the measured height as padding. */
export function AccountSetupFooter({ onSkip, onNext, nextLabel, nextDisabled, onLayout }: AccountSetupFooterProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const [isBusy, setIsBusy] = useState(false);

  // Awaiting also accepts a handler that returns nothing; the busy state then ends almost at once.
  // Skip is not disabled in the meantime, so a caller can be asked to move on while its onNext is
  // still running.
  const handleNext = async () => {
    setIsBusy(true);
    await onNext();
    setIsBusy(false);
  };

  // The bottom inset replaces the normal padding instead of adding to it: an inset of 34 gives 34,
  // and 0 gives spacing.large. The measured height includes this padding.
  return (
    <View onLayout={onLayout} style={[styles.footer, { paddingBottom: bottom || theme.spacing.large }]}>
      <View style={[containerStyles.maxWidthContainer, styles.buttons]}>
        <Button
          label={formatMessage(messages.skip)}
          mode="text"
          onPress={onSkip}
          style={styles.skip}
          testID="skip-button"
        />
        <Button
          disabled={nextDisabled}
          label={nextLabel || formatMessage(messages.next)}
          loading={isBusy}
          onPress={() => void handleNext()}
          style={styles.next}
          testID="account-setup-next-button"
        />
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  footer: {
    backgroundColor: colors.surface,
    borderTopColor: colors.outline,
    borderTopWidth: spacing.hairline,
    bottom: 0,
    left: 0,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
    position: 'absolute',
    right: 0,
  },
  buttons: { flexDirection: 'row', gap: spacing.baseAndAHalf },
  skip: { flex: 1 },
  next: { flex: 1.33 },
}));
