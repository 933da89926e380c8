import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { defineMessages } from '@/utils/defineMessages';

import { getIconButtonSize } from '../icons/iconSizes';
import { IconButton } from '../pressables/IconButton';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ScreenHeaderTitle } from './ScreenHeaderTitle';

const CLOSE_BUTTON_SIZE = 28;

const messages = defineMessages({ photoGallery: { defaultMessage: 'Photo Gallery', id: '8J2O0XJ4' } });

type GalleryHeaderProps = { title?: string; onPressClose: () => void };

export function GalleryHeader({ title, onPressClose }: GalleryHeaderProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top + MARGIN }]}>
      <ScreenHeaderTitle title={title || formatMessage(messages.photoGallery)} titleStyle={styles.title} />
      <IconButton
        accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
        color={theme.colors.white}
        isTrailing
        name="X"
        onPress={onPressClose}
        size={CLOSE_BUTTON_SIZE}
        style={styles.close}
      />
    </View>
  );
}

const MARGIN = 20;

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    alignItems: 'center',
    backgroundColor: colors.black,
    flexDirection: 'row',
    paddingBottom: MARGIN,
    paddingHorizontal: MARGIN,
  },
  // Centres the title: as much space as the close button takes on the other side.
  title: { color: colors.white, marginLeft: getIconButtonSize(CLOSE_BUTTON_SIZE) - spacing.base },
  // Keeps the button from making the bar higher.
  close: { marginVertical: -spacing.base },
}));
