import type { Meta, StoryObj } from '@storybook/react-native';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { FollowButton } from '@/widgets/members/connections/FollowButton';
import { ProfileSearchHeader } from '@/widgets/members/ProfileSearchHeader';
import { ProfileTile } from '@/widgets/members/ProfileTile';
import { SocialCard } from '@/widgets/members/SocialCard';

import { inApp, inNavigation } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Members', decorators: [inNavigation, inApp] };

export default meta;

const ignore = () => {};

const ada = { iUser: 102, Name: 'adaverne', ProfilePhotoUrl: null, Notes: 1, Bottles: 12 };
const long = 'the-last-bottle-on-the-lower-left-shelf-behind-the-jam';

const States = withConfirmationModal(() => (
  <Page>
    <Section title="In a list">
      <SocialCard
        badge="Friend"
        information="2.5K Collection • 12 Reviews"
        location="Seattle, Washington, United States"
        name="adaverne"
        userId={102}
      />
      <SocialCard
        actionButton={<FollowButton fullwidth={false} size="sm" userId={103} username={long} />}
        badge="Following"
        name={long}
        notes={1234}
        userId={103}
      />
      <SocialCard name="J" userId={104} />
      <SocialCard loading userId={105} />
    </Section>
    <Section isRow title="Suggested">
      <ProfileTile {...ada} City="Seattle" Country="United States" />
      <ProfileTile {...ada} Name={long} Notes={1234} type="friend" />
    </Section>
    <Section title="Follow">
      <FollowButton userId={102} username="adaverne" />
      <FollowButton userId={102} username="adaverne" variant="secondary" />
    </Section>
    <Section title="Search headers">
      <ProfileSearchHeader onChangeQuery={ignore} placeholder="Search reviews and comments" title="adaverne" />
      <ProfileSearchHeader disabled onChangeQuery={ignore} placeholder="Search friends and followers" title={long} />
    </Section>
  </Page>
));

export const Members: StoryObj = { render: () => <States /> };
