import { useLayoutEffect, type RefObject } from 'react';
import { View, type LayoutChangeEvent, type ViewProps, type ViewStyle } from 'react-native';

type Measure = ViewProps['onLayout'];
type OrderedRowProps = ViewProps & { index: number; ref: RefObject<View | null> };

const measures = new WeakMap<Element, Measure>();
let sizes: ResizeObserver | undefined;

/** React Native Web reads the new size from the page, which has to be laid out once more for it while the list scrolls. */
const createSizes = () =>
  new ResizeObserver((entries) => {
    for (const { target, borderBoxSize } of entries) {
      const [{ blockSize: height, inlineSize: width } = { blockSize: 0, inlineSize: 0 }] = borderBoxSize;
      measures.get(target)?.({ nativeEvent: { layout: { height, width, x: 0, y: 0 } } } as LayoutChangeEvent);
    }
  });

/**
 * A row of a list that uses its rows again for others. These stand in the page in any order; the keyboard and screen
 * readers shall go through them as they are seen.
 */
export function OrderedRow({ index, onLayout, ref, style, ...rest }: OrderedRowProps) {
  useLayoutEffect(() => {
    measures.set(ref.current as unknown as Element, onLayout);
  }, [onLayout, ref]);

  useLayoutEffect(() => {
    const row = ref.current as unknown as HTMLElement;
    row.parentElement?.style.setProperty('reading-flow', 'source-order');
    sizes ??= createSizes();
    sizes.observe(row);
    return () => sizes?.unobserve(row);
  }, [ref]);

  return <View {...rest} ref={ref} style={[style, { readingOrder: String(index) } as ViewStyle]} />;
}
