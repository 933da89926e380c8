import type { Meta, StoryObj } from '@storybook/react-native';

import { WineStorageBlock as WineStorageBlockComponent } from '@/features/activity/cards/WineStorageBlock';
import { getProfileImageUrl } from '@/platform/imageUrls';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';

const PHOTO = '4b1f6a52-7c0e-4a39-9d55-0f3c8e21b7aa';

/** With fields of the service that the app doesn't read. */
type Sample = ActivityFeedItem & { SortWine: string; iConsumed?: number };

const user = {
  iUser: 102,
  Name: 'Ada Verne',
  iProfilePhoto: 4102,
  ProfilePhotoUrl: getProfileImageUrl(PHOTO) ?? null,
  ImageFileName: PHOTO,
  ImageWidth: 768,
  ImageHeight: 1024,
};

const purchased: Sample = {
  key: 'purchased',
  iUser: 102,
  ObjectType: 'Purchase',
  TransactDate: '2023-08-08T00:00:00',
  iWine: 4643655,
  Quantity: 3,
  Vintage: 2021,
  Wine: 'Quill Ridge Pinot Noir',
  SortWine: 'Quill Ridge Pinot Noir',
  Locale: 'USA, California, Sonoma County, Sonoma Coast',
  user,
};

const consumed: Sample = {
  key: 'consumed',
  iUser: 102,
  ObjectType: 'Consumed',
  TransactDate: '2023-08-06T00:00:00',
  iWine: 3259811,
  Quantity: 1,
  Vintage: 2017,
  Wine: 'Alverley Cabernet Sauvignon',
  SortWine: 'Alverley Cabernet Sauvignon',
  Locale: 'USA, California, Sonoma County, Knights Valley',
  iConsumed: 177963232,
  user,
};

const meta: Meta<typeof WineStorageBlockComponent> = {
  title: 'Design System/Features/WineStorageBlock',
  component: WineStorageBlockComponent,
  argTypes: {
    storageAction: {
      control: 'radio',
      options: ['purchased', 'consumed'],
      mapping: { purchased, consumed },
    },
  },
};

export default meta;

export const WineStorageBlock: StoryObj<typeof WineStorageBlockComponent> = {
  args: { storageAction: purchased },
  render: (args) => <WineStorageBlockComponent {...args} />,
};
