import { useCallback, useRef } from 'react';

export type Thumb = 'up' | 'down';

type Feedback = { feedback: string; upOrDown?: Thumb };

/** Keeps the feedback in a ref until it is sent, so that typing doesn't re-render. */
export function useFeedbackRef(upOrDown?: Thumb) {
  const feedbackRef = useRef<Feedback>({ feedback: '', upOrDown });
  const onChangeFeedbackRef = useCallback((fields: Partial<Feedback>) => {
    Object.assign(feedbackRef.current, fields);
  }, []);
  const onChangeText = useCallback((feedback: string) => onChangeFeedbackRef({ feedback }), [onChangeFeedbackRef]);
  return { feedbackRef, onChangeFeedbackRef, onChangeText };
}
