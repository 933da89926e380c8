import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { GalleryHeader } from '@/design-system/headers/GalleryHeader';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useLightStatusBar } from '@/navigation/useLightStatusBar';
import { Overlay } from '@/platform/elements/overlay';
import { defineMessages } from '@/utils/defineMessages';
import { WineImage } from '@/widgets/wine/identity/WineImage';

const messages = defineMessages({
  title: { defaultMessage: 'Label Searches', id: 't4JIQHE7' },
  photo: { defaultMessage: 'Your label photo', id: 'ceaem5fi' },
});

/** Shows the photo of a label search in full screen. */
export const ViewImageScreen = withRouteParams({ uri: text }, function ViewImageScreen({ uri }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { height } = useWindowDimensions();
  const goBack = useGoBack();
  useLightStatusBar();
  return (
    <Overlay onLeave={goBack}>
      <View style={styles.screen}>
        <GalleryHeader onPressClose={goBack} title={formatMessage(messages.title)} />
        <WineImage
          accessibilityLabel={formatMessage(messages.photo)}
          contentFit="contain"
          hasBorderRadius={false}
          style={styles.photo}
          uri={uri}
        />
        <View style={{ height: height / 4 }} />
      </View>
    </Overlay>
  );
});

const getStyles = themed(({ colors }) => ({
  screen: { backgroundColor: colors.black, flex: 1 },
  photo: { backgroundColor: colors.black, flex: 1 },
}));
