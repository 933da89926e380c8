import { speak } from '@/platform/announcement';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

type Announcement = {
  message: string;
  /** Waits until the screen reader has finished speaking. */
  queue?: boolean;
  delay?: number;
};

export function announce({ message, queue = false, delay }: Announcement): void {
  const text = decodeHtmlEntities(message);
  if (delay) setTimeout(() => speak(text, queue), delay);
  else speak(text, queue);
}
