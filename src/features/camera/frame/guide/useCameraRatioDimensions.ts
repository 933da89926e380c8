import { useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent } from 'react-native';

import { getCameraSizes } from './getCameraSizes';

/** Stands for the height of what surrounds the view until it has been measured. */
const UNKNOWN_SURROUNDINGS = 200;

/** The sizes of a camera screen's three parts. They follow the measured height of the view that holds them. */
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
