import { StyleSheet } from 'react-native';

import { WineImage } from '@/widgets/wine/identity/WineImage';
import { getWineThumbnailUrl } from '@/platform/imageAddresses';

import { useSettledUri } from './useSettledUri';

export const LabelThumbnail = ({ fileName }: { fileName?: string }) => (
  <WineImage style={styles.image} uri={useSettledUri(getWineThumbnailUrl(fileName))} />
);

const styles = StyleSheet.create({ image: { height: 102, width: 76 } });
