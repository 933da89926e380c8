import type { Meta, StoryObj } from '@storybook/react-native';

import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { TextButton } from '@/design-system/buttons/TextButton';
import { BackButton } from '@/design-system/pressables/BackButton';
import { IconButton } from '@/design-system/pressables/IconButton';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import { XButton } from '@/design-system/pressables/XButton';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Buttons' };

export default meta;

const looks: Pick<ButtonProps, 'mode' | 'variant'>[] = [
  { mode: 'contained', variant: 'primary' },
  { mode: 'contained', variant: 'secondary' },
  { mode: 'outlined', variant: 'primary' },
  { mode: 'outlined', variant: 'secondary' },
  { mode: 'text', variant: 'primary' },
  { mode: 'text', variant: 'secondary' },
];

const ignorePress = () => {};

export const Buttons: StoryObj = {
  render: () => (
    <Page>
      {looks.map((look) => (
        <Section isRow key={`${look.mode} ${look.variant}`} title={`${look.mode}, ${look.variant}`}>
          <Button {...look} label="Idle" onPress={ignorePress} size="md" />
          <Button {...look} disabled label="Disabled" size="md" />
          <Button {...look} label="Loading" loading size="md" />
          <Button {...look} icon="Wine" label="Icon" onPress={ignorePress} size="md" />
          <Button {...look} icon="CaretRight" iconPosition="right" label="Icon" onPress={ignorePress} size="sm" />
        </Section>
      ))}
      <Section title="Full width">
        <Button fullwidth label="A label that is too long for the narrowest phones and is truncated" />
      </Section>
      <Section isRow title="Icon buttons">
        <IconButton accessibilityLabel="heart" name="Heart" onPress={ignorePress} />
        <IconButton accessibilityLabel="heart" disabled name="Heart" />
        <IconButton accessibilityLabel="heart" contained name="Heart" onPress={ignorePress} />
        <BackButton onPress={ignorePress} />
        <ThreeDotsButton accessibilityLabel="open menu" onPress={ignorePress} />
        <XButton onPress={ignorePress} />
        <TextButton onPress={ignorePress}>Text button</TextButton>
        <CaretRightButton onPress={ignorePress} />
        <CaretRightButton onPress={ignorePress} text="View All 12 Reviews" />
      </Section>
    </Page>
  ),
};
