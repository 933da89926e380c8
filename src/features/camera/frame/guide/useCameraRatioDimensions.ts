import { useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent } from 'react-native';

import { getCameraSizes } from './getCameraSizes';

/** Estimated height around the view, until it is measured. */
const UNKNOWN_SURROUNDINGS = 200;

/** Sizes of a camera screen's three parts, based on the measured height of their container. */
export function useCameraRatioDimensions() {
  const window = useWindowDimensions();
  const [measures, setMeasures] = useState({
    window,
    viewHeight: window.height - UNKNOWN_SURROUNDINGS,
    isMeasured: false,
  });

  const captureHeightAndWidthOfView = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (height !== measures.viewHeight || !measures.isMeasured) {
      setMeasures({ window, viewHeight: height, isMeasured: true });
    }
  };

  return { ...getCameraSizes(measures), isMeasured: measures.isMeasured, captureHeightAndWidthOfView };
}
