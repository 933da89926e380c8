import { createContext, use, useEffect, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { getWineThumbnailUrl } from '@/platform/imageUrls';

import { WineImage } from './WineImage';

const SETTLING_TIME_MS = 120;

/** False around a list that is drawn ahead of its opening, or that another screen covers. */
export const AreLabelsVisible = createContext(true);

/**
 * Gives the address of a row's photo. While rows fly past, each gives way to the next within moments, and its photo would
 * load for nobody: then only a row that stays in sight gets its own.
 */
function useSettledUri(uri: string | undefined): string | undefined {
  const isVisible = use(AreLabelsVisible);
  const [row, setRow] = useState(() => ({ uri, since: Date.now(), isSettled: isVisible }));
  if (row.uri !== uri) {
    setRow(({ since }) => {
      const now = Date.now();
      return { uri, since: now, isSettled: isVisible && now - since > SETTLING_TIME_MS };
    });
  }

  useEffect(() => {
    if (row.isSettled || !isVisible) return undefined;
    const timer = setTimeout(() => setRow({ ...row, isSettled: true }), SETTLING_TIME_MS);
    return () => clearTimeout(timer);
  }, [isVisible, row]);

  return row.isSettled && row.uri === uri ? uri : undefined;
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
