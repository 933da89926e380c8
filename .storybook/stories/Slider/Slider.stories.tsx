import type { Meta, StoryObj } from '@storybook/react-native';

import { Slider as SliderComponent } from '@/design-system/inputs/choices/Slider';
import { Text } from '@/design-system/text/Text';

import { headed } from '../../decorators';
import { useControlledProps } from '../../useControlledArgs';

type Args = { value: number; min: number; max: number };

const meta: Meta = {
  title: 'Design System/Atoms/Slider',
  component: SliderComponent,
  args: { value: 0, min: 0, max: 100 },
  argTypes: { min: { control: 'number' }, max: { control: 'number' } },
  decorators: [headed('Slider')],
  render: function Render({ value, min, max }) {
    const rating = useControlledProps(value);
    const ratingText = useControlledProps(value);
    return (
      <>
        <SliderComponent
          max={max}
          min={min}
          setRating={(next) => rating.changeValue(next ?? 0)}
          setTextRating={ratingText.changeValue}
          values={[Number(rating.newVal)]}
        />
        <Text>Rating: {ratingText.newVal}</Text>
      </>
    );
  },
};

export default meta;

export const Slider: StoryObj<Args> = {};
