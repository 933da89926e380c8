import { sumBy } from 'es-toolkit/math/sumBy';
import { useState, type Dispatch, type SetStateAction } from 'react';

import { AnimatedMessage } from './AnimatedMessage';
import { Snackbar } from './Snackbar';
import { removeKey, type SnackbarQueue } from './snackbarQueue';

const MIN_SLOT = 60;
const GAP = 4;

type SnackbarMessagesProps = {
  /** All with the same `position`. */
  messages: SnackbarQueue;
  setSnackbarQueue: Dispatch<SetStateAction<SnackbarQueue>>;
};

export function SnackbarMessages({ messages, setSnackbarQueue }: SnackbarMessagesProps) {
  const [heights, setHeights] = useState<Record<number, number>>({});
  const getSlot = ({ key }: SnackbarQueue[number]) => Math.max(MIN_SLOT, (heights[key] ?? 0) + GAP);
  return messages.map(({ key, ...message }, index) => (
    <AnimatedMessage
      key={key}
      distance={sumBy(messages.slice(0, index), getSlot)}
      index={index}
      position={message.position}
    >
      <Snackbar
        {...message}
        closeSnackbar={() => setSnackbarQueue((queue) => removeKey(queue, key))}
        onLayout={({ nativeEvent: { layout } }) => setHeights((others) => ({ ...others, [key]: layout.height }))}
      />
    </AnimatedMessage>
  ));
}
