import { useLayoutEffect, type RefObject } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

type OrderedRowProps = ViewProps & { index: number; ref: RefObject<View | null> };

/**
 * A row of a list that uses its rows again for others. These stand in the page in any order; the keyboard and screen
 * readers shall go through them as they are seen.
 */
export function OrderedRow({ index, ref, style, ...rest }: OrderedRowProps) {
  useLayoutEffect(() => {
    (ref.current as unknown as HTMLElement).parentElement?.style.setProperty('reading-flow', 'source-order');
  }, [ref]);

  return <View {...rest} ref={ref} style={[style, { readingOrder: String(index) } as ViewStyle]} />;
}
