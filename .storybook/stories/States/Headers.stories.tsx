import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { ModalScreenHeader } from '@/design-system/forms/ModalScreenHeader';
import { GalleryHeader } from '@/design-system/headers/GalleryHeader';
import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';

const meta: Meta = { title: 'Design System/States/Headers' };

export default meta;

const ignorePress = () => {};

const bell = (
  <ScreenHeaderAction accessibilityLabel="messages" icon="Bell" isTrailing onPress={ignorePress} variant="icon" />
);
const save = <ScreenHeaderAction isTrailing label="Save" onPress={ignorePress} />;

export const Headers: StoryObj = {
  render: () => (
    <View style={{ gap: 16 }}>
      <ScreenHeader title="Profile" />
      <ScreenHeader rightActions={bell} title="A title that is too long for one line on a phone" />
      <ScreenHeader backOverride={ignorePress} title="Account Settings" type={SCREEN_TYPE.SUB} />
      <ScreenHeader backOverride={ignorePress} rightActions={save} title="Edit Profile" type={SCREEN_TYPE.SUB} />
      <ScreenHeader
        backOverride={ignorePress}
        hideBottomBar
        title="A title that is too long for one line on a phone"
        type={SCREEN_TYPE.SUB}
      />
      <ModalScreenHeader onPressClose={ignorePress} title="Add Bottles" />
      <ModalScreenHeader
        onPressBack={ignorePress}
        onPressClose={ignorePress}
        showBackButton
        title="A title that is too long for one line on a phone"
      />
      <BottomSheetScreenHeader onPressClose={ignorePress} title="Purchase note" />
      <GalleryHeader onPressClose={ignorePress} />
      <GalleryHeader onPressClose={ignorePress} title="A title that is too long for one line on a phone" />
    </View>
  ),
};
