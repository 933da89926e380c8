import { useLayoutEffect, type RefObject } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

type OrderedRowProps = ViewProps & { index: number; ref: RefObject<View | null> };

/**
 * A row of a list that recycles its rows, which leaves them in any order in the DOM. Makes the keyboard and screen
 * readers follow the visible order.
 */
export function OrderedRow({ index, ref, style, ...rest }: OrderedRowProps) {
  useLayoutEffect(() => {
    (ref.current as unknown as HTMLElement).parentElement?.style.setProperty('reading-flow', 'source-order');
  }, [ref]);

  return <View {...rest} ref={ref} style={[style, { readingOrder: String(index) } as ViewStyle]} />;
}
