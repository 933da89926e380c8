import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Avatar } from '@/design-system/avatars/Avatar';
import { AvatarTitle } from '@/design-system/avatars/AvatarTitle';
import { Text } from '@/design-system/text/Text';

const name = 'Fallback Name';
const post = { title: 'Hollis Vane', subtitle: '03/27/2024' };

const meta: Meta<typeof Avatar> = {
  title: 'Design System/Atoms/Avatar',
  component: Avatar,
  render: () => (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="bodyLarge">Avatar (image only)</Text>
      <Avatar name={name} />

      <Text variant="bodyLarge">Avatar with Icon</Text>
      <Avatar actionIcon="NotePencil" name={name} />

      <Text variant="bodyLarge">Avatar - Text to Side</Text>
      <View style={styles.row}>
        <Avatar name={name} />
        <AvatarTitle {...post} actionText="purchased" />
      </View>

      <Text variant="bodyLarge">Avatar - Text Below</Text>
      <View style={styles.column}>
        <Avatar name={name} />
        <AvatarTitle {...post} actionText="posted a review" />
      </View>
    </ScrollView>
  ),
};

export default meta;

export const Default: StoryObj<typeof Avatar> = {};

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, padding: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  column: { alignItems: 'center', gap: 8 },
});
