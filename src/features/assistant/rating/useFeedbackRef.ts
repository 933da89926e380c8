import { useCallback, useRef } from 'react';

export type Thumb = 'up' | 'down';

type Feedback = { feedback: string; upOrDown?: Thumb };

/** Holds what the member says about an answer until it is sent. Typing draws nothing anew. */
export function useFeedbackRef(upOrDown?: Thumb) {
  const feedbackRef = useRef<Feedback>({ feedback: '', upOrDown });
  const onChangeFeedbackRef = useCallback((fields: Partial<Feedback>) => {
    Object.assign(feedbackRef.current, fields);
  }, []);
  const onChangeText = useCallback((feedback: string) => onChangeFeedbackRef({ feedback }), [onChangeFeedbackRef]);
  return { feedbackRef, onChangeFeedbackRef, onChangeText };
}
