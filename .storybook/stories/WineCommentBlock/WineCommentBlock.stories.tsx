import type { Meta, StoryObj } from '@storybook/react-native';

import { WineCommentBlock as WineCommentBlockComponent } from '@/features/activity/cards/WineCommentBlock';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';

const meta: Meta<typeof WineCommentBlockComponent> = {
  title: 'Design System/Features/WineCommentBlock',
  component: WineCommentBlockComponent,
};

export default meta;

const WINE = 'Quill Ridge Cabernet Sauvignon';
const SENTENCE = 'Ripe plums and a little cedar, firm but kind, with a finish that stays for a while. ';

const comment: ActivityFeedItem = {
  key: 'comment',
  iUser: 102,
  ObjectType: 'Comment',
  TransactDate: '2023-07-29T08:04:00',
  iWine: 1830433,
  Quantity: 1,
  Vintage: 2012,
  Wine: WINE,
  Locale: 'USA, California, Napa Valley',
  iComment: 271430,
  iNote: 10604253,
  Comment: `Could not agree more 🍷 ${SENTENCE.repeat(8)}`,
};

export const WineCommentBlock: StoryObj<typeof WineCommentBlockComponent> = {
  args: { comment },
  render: (args) => <WineCommentBlockComponent {...args} />,
};
