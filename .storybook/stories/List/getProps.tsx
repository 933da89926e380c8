import type { ComponentProps } from 'react';

import { ListItem } from '@/design-system/lists/ListItem';
import { Text } from '@/design-system/text/Text';

type ItemProps = ComponentProps<typeof ListItem.Item>;
type Texts = NonNullable<ItemProps['text']>;

const SLOTS = {
  caret: { caret: true },
  checkbox: { checkbox: { checked: true, onChange: () => {} } },
  icon: { icon: 'Star' },
  value: { value: '20' },
  badge: { badge: 'Text' },
  undefined: {},
} satisfies Record<string, ItemProps>;

type SlotKind = keyof typeof SLOTS;

export type SlotArgs = {
  leftOne: SlotKind;
  leftTwo: Texts;
  titleTextIsElement: boolean;
  subtitleTextIsElement: boolean;
  subtitle2TextIsElement: boolean;
  rightOne: SlotKind;
  rightTwo: SlotKind;
  rightThree: SlotKind;
};

function getTexts(args: SlotArgs): Texts {
  if (args.titleTextIsElement) return { title: <Text>I am a custom title</Text> };
  if (args.subtitleTextIsElement) return { subtitle: <Text>I am a custom subtitle</Text> };
  if (args.subtitle2TextIsElement) return { subtitle2: <Text>I am subtitle 2</Text> };
  return args.leftTwo;
}

const returnElements = (items: ItemProps[]) => items.map((props, index) => <ListItem.Item key={index} {...props} />);

export const getProps = (args: SlotArgs) => ({
  left: returnElements([SLOTS[args.leftOne], { text: getTexts(args) }]),
  right: returnElements([SLOTS[args.rightThree], SLOTS[args.rightTwo], SLOTS[args.rightOne]]),
});
