import type { NotesSortBy } from '@/constants/notes';
import { defineMessages } from '@/utils/defineMessages';

const labels = defineMessages({
  recentFirst: { defaultMessage: 'Most Recent First', id: 'hAhzVk8u' },
  recentLast: { defaultMessage: 'Most Recent Last', id: 'St7xLOM2' },
  scoreFirst: { defaultMessage: 'Highest Score First', id: '+yE8eRSj' },
  scoreLast: { defaultMessage: 'Highest Score Last', id: 'wpR/FtcC' },
  mostComments: { defaultMessage: 'Most Comments', id: 'hk2WYRwV' },
  newestComments: { defaultMessage: 'Newest Comments', id: 'QNLEhNq6' },
  mostHelpful: { defaultMessage: 'Most Helpful Votes', id: 'kNoh2AFg' },
  fewestHelpful: { defaultMessage: 'Fewest Helpful Votes', id: 'N5K3FFdV' },
});

const option = <Key extends NotesSortBy>(value: Key, testID: string) => ({ ...labels[value], value, testID });

/** In the order of the menu. */
export const SortNoteMessages = {
  recentFirst: option('recentFirst', 'recent-first-option'),
  recentLast: option('recentLast', 'recent-last-option'),
  scoreFirst: option('scoreFirst', 'score-first-option'),
  scoreLast: option('scoreLast', 'score-last-option'),
  mostComments: option('mostComments', 'most-comments-option'),
  newestComments: option('newestComments', 'newest-comments-option'),
  mostHelpful: option('mostHelpful', 'most-helpful-option'),
  fewestHelpful: option('fewestHelpful', 'fewest-helpful-option'),
} satisfies Record<NotesSortBy, { value: NotesSortBy }>;
