import { useCallback, useState } from 'react';

type OpenSheet<Request> = {
  request: Request;
  /** Changes with each request, to remount the content. */
  contentKey: number;
  /** Stays the same when a newer request reuses an open sheet. */
  sheetKey: number;
  leaving: boolean;
};

let requests = 0;

/** The state of a host that shows one sheet at a time. */
export function useOneSheet<Request>() {
  const [sheet, setSheet] = useState<OpenSheet<Request>>();

  const open = useCallback((request: Request) => {
    requests += 1;
    const contentKey = requests;
    setSheet((current) => ({
      request,
      contentKey,
      sheetKey: current && !current.leaving ? current.sheetKey : contentKey,
      leaving: false,
    }));
  }, []);

  /** With a key, closes the sheet only if it still shows that request. */
  const close = useCallback((contentKey?: number) => {
    setSheet((current) =>
      current && (contentKey ?? current.contentKey) === current.contentKey ? { ...current, leaving: true } : current,
    );
  }, []);

  const forget = useCallback(() => setSheet(undefined), []);

  return { sheet, open, close, forget };
}
