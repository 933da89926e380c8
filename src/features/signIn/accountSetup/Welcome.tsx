/*
 * Closes the setup with a greeting above a picture of bottles and opens the home screen. Two
 * measurements place the picture: the height of the area above the footer and the height of the
 * text. Both feed into `top`, the distance by which the picture moves down. The page takes no
 * onNext, since it leaves through the router.
 */
import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ROUTES } from '@/constants/routes';
import { Image } from '@/design-system/avatars/Image';
import { Button } from '@/design-system/buttons/Button';
import { useOnLayoutHeightWidth } from '@/design-system/forms/useOnLayoutHeightWidth';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { setSkipAccountSetup } from '@/store/preferences/preferencesSlice';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { id: 'O/2rDHSu', defaultMessage: 'Welcome to Quorvel!' },
  description: {
    id: '013WDusX',
    defaultMessage:
      'Manage your cellar, choose the right wine, and discover something new with guidance from 1 million community members, 10 million wine reviews, and 175 million tracked bottles.',
  },
  getStarted: { id: '9QXm1EW9', defaultMessage: 'Get Started' },
});

/** Share of the picture's height above the bottles, reserved for the text. */
const TEXT_SHARE = 1 / 3;

/** Last step of the account setup, which is skipped from then on. */
export function Welcome() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const router = useRouter();

  // Both heights arrive after layout and cause another render. The picture is positioned
  // absolutely, so moving it changes neither height and cannot start a layout loop.
  const { currentHeightOfView: height, captureHeightAndWidthOfView: measure } = useOnLayoutHeightWidth();
  // The picture is height - top tall and leaves its upper third free, so the text fits if
  // textHeight is at most top + (height - top) / 3. Solved for top, an area of 600 and a text of
  // 300 give (300 - 200) / (2 / 3) = 150: the picture is then 450 tall, its third is 150, and 150
  // + 150 makes the 300. A text of 180 gives a negative number, which becomes 0. A height of 0
  // skips the calculation.
  const { currentHeightOfView: textHeight, captureHeightAndWidthOfView: measureText } = useOnLayoutHeightWidth();
  // Large text pushes the bottles down instead of covering them.
  const top = height && Math.max(0, (textHeight - TEXT_SHARE * height) / (1 - TEXT_SHARE));

  // Sets the flag before leaving. `replace` takes this screen out of the history, so going back
  // from home does not return to it.
  const openHome = () => {
    dispatch(setSkipAccountSetup(true));
    router.replace(`/${ROUTES.HOME}`);
  };

  return (
    <View style={styles.page} testID="welcome-screen">
      <View onLayout={measure} style={styles.picture}>
        <Image
          contentPosition="top"
          source={require('@/assets/images/WelcomeBottles.png')}
          style={[styles.background, { top }]}
        />
        <ScrollView>
          <View onLayout={measureText} style={[styles.texts, useColumnInset()]}>
            <Text accessibilityRole="header" style={styles.centred} variant="headlineLarge">
              {formatMessage(messages.title)}
            </Text>
            <Text color={theme.colors.gray[700]} style={styles.centred}>
              {formatMessage(messages.description)}
            </Text>
          </View>
        </ScrollView>
      </View>
      <View style={[styles.footer, { paddingBottom: bottom || theme.spacing.large }]}>
        <View style={containerStyles.maxWidthContainer}>
          <Button fullwidth label={formatMessage(messages.getStarted)} onPress={openHome} testID="get-started-button" />
        </View>
      </View>
    </View>
  );
}

/**
 * `background` has no `top` of its own: the calculated one is added inline and, together with
 * `bottom: 0`, sets the height of the picture.
 */
const getStyles = themed(({ colors, spacing }) => ({
  page: { backgroundColor: colors.white, flex: 1 },
  picture: { flex: 1 },
  background: { bottom: 0, left: 0, position: 'absolute', right: 0 },
  texts: { gap: spacing.baseAndAHalf, paddingVertical: spacing.larger },
  centred: { textAlign: 'center' },
  footer: {
    backgroundColor: colors.white,
    borderTopColor: colors.outline,
    borderTopWidth: spacing.hairline,
    padding: spacing.large,
  },
}));
