import { createContext, use, useEffect, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { getWineThumbnailUrl } from '@/platform/imageAddresses';

import { WineImage } from './WineImage';

const SETTLING_TIME_MS = 120;

/** False around a list that is drawn ahead of its opening, or that another screen covers. */
export const LabelsInSight = createContext(true);

/** Gives the address of a row's photo once the row stays in sight. Rows that fly past would load photos for nobody. */
function useSettledUri(uri: string | undefined): string | undefined {
  const isInSight = use(LabelsInSight);
  const [settled, setSettled] = useState(isInSight ? uri : undefined);

  useEffect(() => {
    if (!isInSight) return;
    const timer = setTimeout(() => setSettled(uri), SETTLING_TIME_MS);
    return () => clearTimeout(timer);
  }, [isInSight, uri]);

  return settled === uri ? uri : undefined;
}

type LabelThumbnailProps = {
  fileName?: string;
  /** Gives the picture another size. */
  style?: StyleProp<ViewStyle>;
};

/** The label of a wine in a long list. */
export const LabelThumbnail = ({ fileName, style }: LabelThumbnailProps) => (
  <WineImage style={[styles.image, style]} uri={useSettledUri(getWineThumbnailUrl(fileName))} />
);

const styles = StyleSheet.create({ image: { height: 102, width: 76 } });
