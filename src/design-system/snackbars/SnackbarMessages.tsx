import type { Dispatch, SetStateAction } from 'react';

import { AnimatedMessage } from './AnimatedMessage';
import { Snackbar } from './Snackbar';
import { removeKey, type SnackbarQueue } from './snackbarQueue';

type SnackbarMessagesProps = {
  /** All with the same `position`. */
  messages: SnackbarQueue;
  setSnackbarQueue: Dispatch<SetStateAction<SnackbarQueue>>;
};

export const SnackbarMessages = ({ messages, setSnackbarQueue }: SnackbarMessagesProps) =>
  messages.map(({ key, ...message }, index) => (
    <AnimatedMessage key={key} index={index} position={message.position}>
      <Snackbar {...message} closeSnackbar={() => setSnackbarQueue((queue) => removeKey(queue, key))} />
    </AnimatedMessage>
  ));
