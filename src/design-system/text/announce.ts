import { announceForAccessibility } from '@/platform/announcement';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

type Announcement = {
  message: string;
  /** Waits until the screen reader has finished speaking. */
  queue?: boolean;
  delay?: number;
};

export function announce({ message, queue = false, delay }: Announcement): void {
  const text = decodeHtmlEntities(message);
  if (delay) setTimeout(() => announceForAccessibility(text, queue), delay);
  else announceForAccessibility(text, queue);
}
