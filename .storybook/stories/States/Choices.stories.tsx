import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';

import { ProgressBar } from '@/design-system/scaffolding/ProgressBar';
import { RadioGroup } from '@/design-system/inputs/choices/RadioGroup';
import { RadioItem } from '@/design-system/inputs/choices/RadioItem';
import { Slider } from '@/design-system/inputs/choices/Slider';
import { Stepper, type StepperValue } from '@/design-system/inputs/choices/Stepper';
import { Switch } from '@/design-system/inputs/choices/Switch';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Choices' };

export default meta;

const audiences = [
  { value: 'everyone', label: 'Everyone' },
  { value: 'friends', label: 'Friends' },
  { value: 'nobody', label: 'Only me' },
];

export const Choices: StoryObj = {
  render: function Render() {
    const [audience, setAudience] = useState('friends');
    const [isOn, setIsOn] = useState(true);
    const [quantity, setQuantity] = useState<StepperValue>(1);
    const [score, setScore] = useState<number>();
    return (
      <Page>
        <Section title="Radio group">
          <View>
            <RadioGroup onChange={setAudience} options={audiences} value={audience} />
          </View>
          <RadioItem disabled icon="Lock" label="Disabled" status="checked" value="" />
        </Section>
        <Section isRow title="Switches">
          <Switch onChange={setIsOn} value={isOn} />
          <Switch disabled value={isOn} />
          <Switch disabled value={!isOn} />
        </Section>
        <Section title="Steppers">
          <Stepper minValue={1} onChange={setQuantity} value={quantity} />
          <Stepper disabled onChange={setQuantity} value={quantity} />
        </Section>
        <Section title="Sliders">
          <Slider enableLabel max={100} min={50} setRating={setScore} values={[score ?? 49]} />
          <Slider isDisabled max={100} min={50} values={[88]} />
        </Section>
        <Section title="Progress">
          <ProgressBar progress={0.4} />
        </Section>
      </Page>
    );
  },
};
