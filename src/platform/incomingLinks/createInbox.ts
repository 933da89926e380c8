type OnLink = (link: string) => void;

/** Keeps the last link that comes before anybody watches: the app takes a moment to start. */
export function createInbox() {
  let waiting: string | undefined;
  const keep: OnLink = (link) => {
    waiting = link;
  };
  let receive = keep;
  return {
    deliver: (link: string) => receive(link),
    watchLinks(onLink: OnLink) {
      receive = onLink;
      if (waiting) onLink(waiting);
      waiting = undefined;
      return () => {
        receive = keep;
      };
    },
  };
}
