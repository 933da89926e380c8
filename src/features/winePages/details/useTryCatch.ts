import { useCallback, useEffect, useRef, useState } from 'react';

type Outcome<Data> = { data: Data; error: null } | { data: null; error: Error };

async function tryCatch<Data>(call: () => Promise<Data>): Promise<Outcome<Data>> {
  try {
    return { data: await call(), error: null };
  } catch (error) {
    return { data: null, error: error instanceof Error ? error : new Error(String(error)) };
  }
}

type Options<Data, Context> = {
  onSuccess?: (data: NonNullable<Data>) => void;
  onError?: (error: Error) => void;
  onSettled?: (data: Data | null, error: Error | null, context: Context | object) => void;
  /** Runs before the call, and may set its expected result optimistically. */
  onMutation?: (setData: (data: Data | null) => void) => Context;
};

/**
 * State of an asynchronous call. Repeats the call whenever it or a callback changes, so both need `useCallback`.
 * Refetches during a call are ignored.
 */
export function useTryCatch<Data, Context = object>(
  call: () => Promise<Data>,
  { onSuccess, onError, onSettled, onMutation }: Options<Data, Context> = {},
  isEnabled = true,
) {
  const [data, setData] = useState<Data | null>(null);
  const [error, setError] = useState<Error | null>(null);
  const [loading, setLoading] = useState(false);
  const isRunning = useRef(false);

  const refetch = useCallback(async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    try {
      const context = onMutation?.(setData) ?? {};
      const outcome = await tryCatch(call);
      setData(outcome.data);
      setError(outcome.error);
      if (outcome.data) onSuccess?.(outcome.data);
      if (outcome.error) onError?.(outcome.error);
      onSettled?.(outcome.data, outcome.error, context);
    } finally {
      isRunning.current = false;
      setLoading(false);
    }
  }, [call, onError, onMutation, onSettled, onSuccess]);

  useEffect(() => {
    if (isEnabled) void refetch();
  }, [isEnabled, refetch]);

  return { data, error, loading, refetch };
}
