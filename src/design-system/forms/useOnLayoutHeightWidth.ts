import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type DefaultSize = { defaultHeight?: number; defaultWidth?: number };

export function useOnLayoutHeightWidth({ defaultHeight = 0, defaultWidth = 0 }: DefaultSize = {}) {
  const [{ height, width }, setSize] = useState({ height: defaultHeight, width: defaultWidth });
  return {
    currentHeightOfView: height,
    currentWidthOfView: width,
    captureHeightAndWidthOfView: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}
