import { speak } from '@/platform/announcement';

type Announcement = {
  message: string;
  /** Wait until the screen reader has finished what it is saying. */
  queue?: boolean;
  delay?: number;
};

export function announce({ message, queue = false, delay }: Announcement): void {
  if (delay) setTimeout(() => speak(message, queue), delay);
  else speak(message, queue);
}
