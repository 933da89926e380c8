import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { NotificationIconButton } from '@/features/home/NotificationIconButton';
import { UnreadDot } from '@/widgets/inbox/UnreadDot';
import { PushNotificationNag } from '@/widgets/notifications/PushNotificationNag';

import { inApp, inNavigation } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Notifications', decorators: [inNavigation, inApp] };

export default meta;

const ignorePress = () => {};

export const Notifications: StoryObj = {
  render: () => (
    <Page>
      <Section isRow title="Unread messages">
        <NotificationIconButton onPress={ignorePress} />
        <View>
          <QuorvelIcon name="Chat" size={28} />
          <UnreadDot label="unread" />
        </View>
      </Section>
      <Section title="While notifications are off">
        <PushNotificationNag persistent />
      </Section>
    </Page>
  ),
};
