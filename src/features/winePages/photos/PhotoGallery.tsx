import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { Button } from '@/design-system/buttons/Button';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { GalleryFrame } from './GalleryFrame';
import { PhotoPages, type PhotoPagesProps } from './PhotoPages';

const messages = defineMessages({
  noLabels: { defaultMessage: 'No Labels', id: 'Q9Lb9KlB' },
  getStarted: {
    defaultMessage: 'Label images added by the community are published here. Add the first label image to get started.',
    id: 'ZjzqGizX',
  },
  addLabel: { defaultMessage: 'Add Label', id: 'sKEGIMbp' },
});

type PhotoGalleryProps = PhotoPagesProps & { title: string; onPressBackMore?: () => void };

export const PhotoGallery = ({ title, onPressBackMore, ...pages }: PhotoGalleryProps) => (
  <GalleryFrame onPressBackMore={onPressBackMore} title={title}>
    {pages.images.length ? <PhotoPages {...pages} /> : <NoPhotos onPressAddImage={pages.onPressAddImage} />}
  </GalleryFrame>
);

function NoPhotos({ onPressAddImage }: Pick<PhotoPagesProps, 'onPressAddImage'>) {
  const theme = useCustomTheme();
  const { white } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { height } = useWindowDimensions();
  return (
    <>
      <HeroMessage
        buttons={
          <Button
            label={formatMessage(messages.addLabel)}
            mode="outlined"
            onPress={onPressAddImage}
            size="md"
            textColor={white}
          />
        }
        icon={<QuorvelIcon color={white} name="ImagesSquare" size={32} />}
        message={formatMessage(messages.getStarted)}
        style={styles.empty}
        textStyle={styles.text}
        title={formatMessage(messages.noLabels)}
        titleStyle={styles.title}
      />
      <View style={{ height: height / 4 }} />
    </>
  );
}

const getStyles = themed(({ colors }) => ({
  empty: { backgroundColor: colors.gray[900], flex: 1, justifyContent: 'center' },
  title: { color: colors.white },
  text: { color: colors.gray[300] },
}));
