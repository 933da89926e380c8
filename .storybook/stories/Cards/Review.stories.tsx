import type { Meta, StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { inApp, inNavigation } from '../../decorators';

const meta: Meta<typeof ReviewCard> = {
  title: 'Design System/Features/Cards',
  component: ReviewCard,
  parameters: { controls: { exclude: ['style', 'note'] } },
  decorators: [
    inNavigation,
    inApp,
    (Story) => (
      <View style={styles.frame}>
        <Story />
      </View>
    ),
  ],
};

export default meta;

// With an id of 0 the note links to nothing.
const note = {
  iNote: 0,
  iWine: 199097,
  iUser: 1,
  Name: 'Ada Verne',
  ProfilePhotoUrl: '',
  Rating: 97,
  Wine: 'Wine Name Goes Here',
  Vintage: 1990,
  TastingDate: '2023-12-5',
  TastingNotes: 'such a good tasting note',
} as WineReview;

export const Review: StoryObj<typeof ReviewCard> = {
  args: { isAuthor: false, wineId: note.iWine, style: { minHeight: 1 }, note },
};

const styles = StyleSheet.create({ frame: { height: 400 } });
