import { DEBOUNCE_TIME_MS } from '@/constants/interaction';

type OnLink = (link: string) => void;

/** Keeps the last link that arrives before `watchLinks`: the app takes a moment to start. Dedupes double presses. */
export function createInbox() {
  let waiting: string | undefined;
  const keep: OnLink = (link) => {
    waiting = link;
  };
  let receive = keep;
  let last = { link: '', time: 0 };
  return {
    deliver(link: string) {
      const before = last;
      last = { link, time: performance.now() };
      if (link !== before.link || last.time - before.time > DEBOUNCE_TIME_MS) receive(link);
    },
    watchLinks(onLink: OnLink) {
      receive = onLink;
      if (waiting) onLink(waiting);
      waiting = undefined;
      return () => {
        // Not if Android has recreated the activity: its successor already listens.
        if (receive === onLink) receive = keep;
      };
    },
  };
}
