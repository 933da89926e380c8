import { createContext, use, useEffect, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { getWineThumbnailUrl } from '@/platform/imageUrls';

import { WineImage } from './WineImage';

const DEBOUNCE_MS = 120;

/** False around a list that is rendered before it opens, or that another screen covers. */
export const AreLabelsVisible = createContext(true);

/** Debounces the URL of a row's photo, with a leading edge: photos of rows that scroll past would load needlessly. */
function useDebouncedUri(uri: string | undefined): string | undefined {
  const isVisible = use(AreLabelsVisible);
  const [row, setRow] = useState(() => ({ uri, since: Date.now(), isStable: isVisible }));
  if (row.uri !== uri) {
    setRow(({ since }) => {
      const now = Date.now();
      return { uri, since: now, isStable: isVisible && now - since > DEBOUNCE_MS };
    });
  }

  useEffect(() => {
    if (row.isStable || !isVisible) return undefined;
    const timer = setTimeout(() => setRow({ ...row, isStable: true }), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [isVisible, row]);

  return row.isStable && row.uri === uri ? uri : undefined;
}

type LabelThumbnailProps = {
  fileName?: string;
  style?: StyleProp<ViewStyle>;
};

/** The label of a wine in a long list. */
export const LabelThumbnail = ({ fileName, style }: LabelThumbnailProps) => (
  <WineImage style={[styles.image, style]} uri={useDebouncedUri(getWineThumbnailUrl(fileName))} />
);

const styles = StyleSheet.create({ image: { height: 102, width: 76 } });
