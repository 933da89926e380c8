import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet } from 'react-native';

import { CommentCard } from '@/widgets/notes/CommentCard';

import { inApp, inNavigation } from '../../decorators';

const meta: Meta<typeof CommentCard> = {
  title: 'Design System/Features/Cards',
  component: CommentCard,
  parameters: { controls: { include: ['comment', 'name', 'isAuthor', 'showReview', 'isReviewAuthor', 'review'] } },
  decorators: [
    inNavigation,
    inApp,
    (Story) => (
      <ScrollView contentContainerStyle={styles.frame}>
        <Story />
      </ScrollView>
    ),
  ],
};

export default meta;

const SENTENCE = 'Ripe plums and a little cedar, firm but kind, with a finish that stays for a while. ';

// With ids of 0 the comment links to nothing.
export const Comment: StoryObj<typeof CommentCard> = {
  args: {
    comment: `Could not agree more 🍷 ${SENTENCE.repeat(8)}`,
    iComment: 0,
    iCommentUser: 0,
    name: 'Ada Verne',
    postedDate: '2024-07-15T10:00:00',
    isAuthor: false,
    noteId: 0,
    wineId: 0,
    showReview: true,
    review: SENTENCE,
    reviewAuthor: 'Bo Quillmoor',
    reviewDate: '2023-12-05',
    reviewRating: 92,
    isReviewAuthor: false,
    wine: 'Quill Ridge Cabernet Sauvignon',
    vintage: 2012,
    color: 'Red',
    varietal: 'Cabernet Sauvignon',
    country: 'USA',
    region: 'California',
  },
};

const styles = StyleSheet.create({ frame: { padding: 16 } });
