import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getWineThumbnailUrl } from '@/platform/imageAddresses';
import { WineImage } from '@/widgets/wine/identity/WineImage';

const SETTLING_TIME_MS = 120;

/** Gives the address of a row's photo once the row stays. Rows that fly past would only load photos for nobody. */
function useSettledUri(uri: string | undefined): string | undefined {
  const [settled, setSettled] = useState(uri);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(uri), SETTLING_TIME_MS);
    return () => clearTimeout(timer);
  }, [uri]);

  return settled === uri ? uri : undefined;
}

export const LabelThumbnail = ({ fileName }: { fileName?: string }) => (
  <WineImage style={styles.image} uri={useSettledUri(getWineThumbnailUrl(fileName))} />
);

const styles = StyleSheet.create({ image: { height: 102, width: 76 } });
