import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HeldRowProps } from './types';

/** In browsers the list would draw the row anew for each frame while it scrolls. */
export const listHoldsRows = false;

/** Keeps the last row of its kind at the top of the list until the next one pushes it out. */
export function HeldRow<Row>({ ref, list, indices, renderRow, children }: HeldRowProps<Row>) {
  const row = useRef<View>(null);
  const [heldIndex, setHeldIndex] = useState<number>();

  const follow = () => {
    const { current: rows } = list;
    if (!rows) return;
    const first = rows.getFirstVisibleIndex();
    const place = indices.findLastIndex((index) => index <= first);
    const [index = -1, next = -1] = [indices[place], indices[place + 1]];
    const top = rows.getAbsoluteLastScrollOffset() - rows.getFirstItemOffset();
    const room = (rows.getLayout(next)?.y ?? Infinity) - top;
    const rise = Math.min(room - (rows.getLayout(index)?.height ?? 0), 0);
    (row.current as unknown as HTMLElement).style.transform = `translateY(${rise}px)`;
    setHeldIndex(index);
  };
  useImperativeHandle(ref, () => ({ follow }));

  return (
    <View style={styles.frame}>
      {children}
      {/* Screen readers would come to it after the last row, having met the row itself in its place. */}
      <View aria-hidden ref={row} style={styles.row}>
        {heldIndex !== undefined && renderRow(heldIndex)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { left: 0, position: 'absolute', right: 0, top: 0, zIndex: 1 },
});
